#pragma once

// The services outside of the game have stand-ins here: they write down what the game asks of them, never
// wait, and tell each outcome once, in a later frame. Tests read the calls back and script the outcomes.

namespace ServiceCalls {

// "Payment.Buy gems_100" and so on, in their order, since the last reading.
List<std::string> Read();

// For the services alone.
void Write(std::string call);
// Identifiers and addresses are settings without a default. When one is empty, the call is logged and does
// nothing.
bool CanDo(std::string_view call, std::initializer_list<std::string_view> settings);

}
