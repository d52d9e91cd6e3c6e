/*
 * Gathers a fetched text in memory and lets its holder ask for the outcome. The shared state owns
 * both the target that collects the bytes and the transfer, whose callback writes the end and the
 * error back into that state.
 */
#include "platform/assets/Transfer.h"

#include "platform/assets/Carrier.h"

namespace {

constexpr std::int64_t GreatestText = 4 << 20;

struct TextTarget : CarrierTarget {
    std::string text;

    bool Take(std::string_view bytes) override {
        text += bytes;
        return true;
    }
};

}

struct TextTransfer::State {
    bool done = false;
    std::string error;
    std::shared_ptr<TextTarget> target = std::make_shared<TextTarget>();
    std::optional<Carried> carried;
};

bool TextTransfer::Done() const { return m_state->done; }
const std::string& TextTransfer::Error() const { return m_state->error; }

const std::string& TextTransfer::Text() const {
    static const std::string none;
    // Half a text is never shown: it stays hidden while bytes still arrive and after an error.
    return m_state->done && m_state->error.empty() ? m_state->target->text : none;
}

TextTransfer FetchText(std::string_view address, float longest) {
    auto state = std::make_shared<TextTransfer::State>();
    // The callback gets a plain pointer, because the state owns the transfer and a shared one
    // would make a circle.
    state->carried.emplace(
        address, GreatestText, state->target,
        [self = state.get()](const std::string& error) {
            self->done = true;
            self->error = error;
        },
        longest);
    return TextTransfer(std::move(state));
}
