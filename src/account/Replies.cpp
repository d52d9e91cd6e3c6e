/*
 * Ties the server's replies about the account to the functions that receive them, and the return
 * of a lost line to the player's alarms. Both are static objects that do their work by being
 * constructed; nothing here calls them by name.
 */
#include "account/Option.h"
#include "account/Publisher.h"
#include "account/UserConfirm_Key.h"
#include "net/Handler.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/Login.h"
#include "net/protocol/Store.h"
#include "net/protocol/User.h"
#include "platform/services/GamesService.h"
#include "session/Lines.h"

namespace Net {

using enum NET_RESULT;

// The service hears of it once the player is signed in there.
template <class Record, void (*receiver)(const Record& recv)> static void IfSignedIn(const Record& recv) {
    // The receiver is a template argument, so each use yields a plain function that fits into the
    // table. While nobody is signed in, the reply is dropped and not kept for later.
    if (GamesService::IsSignedIn()) receiver(recv);
}

static const LostLines alarms{Option::TellAlarms};

// Replies with Nothing need no receiver. For the coupon the result itself matters: four of them
// have a text, success included.
static const Handlers account{
    On<AUTHORIZE_KEY_RES_S_TO_C>("Net_RecvAuthorizeKey", UserConfirm_Key::RecvKeyInfo, OrReason),
    On<REGISTRATIONID_RES_S_TO_C>("Net_RegistrationIdRes", Nothing),
    On<COUPON_RES_S_TO_C>("Net_CouponRewardRes", Nothing,
                          {.only = RES_SUCCESS,
                           .texts = {{RES_SUCCESS, "STR_COUPON_DES_02"},
                                     {RES_WRONG_NUMBER, "STR_COUPON_DES_03"},
                                     {RES_USED_COUPON, "STR_COUPON_DES_04"},
                                     {RES_COUPON_EXPIRED, "STR_COUPON_DES_05"}},
                           .release = NothingWaits}),
    On<GOOGLEPLAY_DATA_RES_S_TO_C>("Net_GooglePlayDataRes",
                                   IfSignedIn<GOOGLEPLAY_DATA_RES_S_TO_C, Publisher::RecvGoogleData>),
    On<GOOGLEPLAY_QUEST_DATA_RES_S_TO_C>(
        "Net_GooglePlayQuestDataRes",
        IfSignedIn<GOOGLEPLAY_QUEST_DATA_RES_S_TO_C, Publisher::RecvGoogleQuestData>),
};

}
