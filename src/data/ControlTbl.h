#pragma once

#include "data/CSVParser.h"

// The settings of this edition's servers and of what its windows offer, from the text "ControlData": a line
// of titles and one line with the values below, in their order.

namespace ControlTbl {

inline std::string strIP_TestServer;
inline int nPort_TestServer = 0;
inline std::string strIp_Korea_Android;
inline int nPort_Korea_Android = 0;
inline std::string strIp_Korea_IOS;
inline int nPort_Korea_IOS = 0;
inline std::string strIp_Europe;
inline int nPort_Europe = 0;
inline std::string strIp_China;
inline int nPort_China = 0;
inline std::string strIp_BrazilTest;
inline int nPort_BrazilTest = 0;
inline std::string strIp_Brazil;
inline int nPort_Brazil = 0;
inline std::string strWebview;      // "true" shows the notice button
inline std::string strEventDungeon; // "true" shows the button of event dungeons
inline int nChannelCnt = 0;         // server channels on offer
inline int nBannerCnt = 0;          // banners of the publisher, 0 or less for none

// Nothing is set when any value can't be read.
void Load(std::string_view strFile);
// Raises an error for a value that can't be read.
void Read(CSVParser& lines);
bool IsLoaded();

// The login server of this build. Empty, and port 10000, when it has none.
std::string LogInIP();
int LogInPort();

}
