/*
 * Tracks the one open page and its listener; opening and closing are written to ServiceCalls, and
 * messages arrive through the main thread.
 */
#include "platform/services/WebPage.h"

#include "platform/services/ServiceCalls.h"
#include "platform/tasks/MainThread.h"

namespace {

bool isOpen = false;
std::function<void(const std::string&)> onMessage;

}

namespace WebPage {

void Open(std::string_view address, int margin, std::function<void(const std::string& message)> listener) {
    if (!ServiceCalls::CanDo("WebPage.Open", {address})) return;
    // Closes an older page first, so that there is never a second one.
    Close();
    ServiceCalls::Write(fmt::format("WebPage.Open {} {}", address, margin));
    isOpen = true;
    onMessage = std::move(listener);
}

bool Close() {
    if (!isOpen) return false;
    ServiceCalls::Write("WebPage.Close");
    isOpen = false;
    return true;
}

void Send(std::string message) {
    MainThread::Post([message = std::move(message)] {
        auto listener = onMessage;
        // Checked when the task runs: a message still waiting when the page closes is dropped.
        if (isOpen && listener) listener(message);
    });
}

}
