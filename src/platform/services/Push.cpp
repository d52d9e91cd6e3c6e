/*
 * Passes tokens and messages to the two subscribed listeners by way of the main thread.
 */
#include "platform/services/Push.h"

#include "platform/tasks/MainThread.h"

namespace {

Push::Listener onToken;
Push::Listener onMessage;

void Tell(const Push::Listener& listener, std::string text) {
    MainThread::Post([&listener, text = std::move(text)] {
        // The listener is looked up when the task runs, so a newer Subscribe counts. The copy
        // outlives a callback that subscribes anew.
        if (Push::Listener current = listener) current(text);
    });
}

}

namespace Push {

void Subscribe(Listener token, Listener messageSender) {
    onToken = std::move(token);
    onMessage = std::move(messageSender);
}

void GiveToken(std::string token) { Tell(onToken, std::move(token)); }
void Arrive(std::string sender) { Tell(onMessage, std::move(sender)); }

}
