#pragma once

// Fetches a small text, such as the content server's list of bundles, while the game goes on.
//
//     TextTransfer list = FetchText(PatchManager::VERSION_URL());
//     co_await list;
//     if (list.Error().empty()) Read(list.Text());

// It is given up when nobody holds it any more.
class TextTransfer {
public:
    struct State;

    bool Done() const;
    // Empty when all went well.
    const std::string& Error() const;
    const std::string& Text() const;

    explicit TextTransfer(std::shared_ptr<State> state) : m_state(std::move(state)) {}

private:
    std::shared_ptr<State> m_state;
};

// See Carrier.h for what an address can be. However slowly the server speaks, it ends within these seconds.
TextTransfer FetchText(std::string_view address, float longest = 30);
