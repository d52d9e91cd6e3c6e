/*
 * Runs a window with two tabs, a bar, a music switch and a greeting, each operation acting
 * directly on the widgets held in the fields. The fields must be filled before an operation runs,
 * since none of them checks for an empty Ref.
 */
#include "platform/app/App.h"
#include "platform/ui/InputField.h"
#include "platform/ui/Sprite.h"

// Stands in for the game until that starts here: every kind of widget in one window, and each does something.

class SampleWindow : public Component {
public:
    void ShowPlaces() { ShowTab(false); }
    void ShowNotes() { ShowTab(true); }
    // Each call adds a tenth to what the bar holds now, so two calls after Rest take it from 0.3
    // to about 0.5.
    void Cheer() { m_Courage->SetFillAmount(m_Courage->FillAmount() + 0.1f); }
    void Rest() { m_Courage->SetFillAmount(0.3f); }
    void SwitchMusic() { m_Music->SetActive(!m_Music->IsActiveSelf()); }
    void Greet() {
        // The name is read at the moment of greeting, from an InputField below the owner; an empty
        // one gives "Welcome, stranger".
        const std::string& name = Owner().GetBelow<InputField>()->Text();
        m_Greeting->SetText(fmt::format("Welcome, {}", name.empty() ? "stranger" : name));
    }
    void Leave() { App::Quit(); }

    Ref<Object> m_Places, m_Notes, m_ShownTab, m_Music;
    Ref<Label> m_Greeting;
    Ref<Sprite> m_Courage;
    FIELDS(m_Places, m_Notes, m_ShownTab, m_Music, m_Greeting, m_Courage)
    OPERATIONS(ShowPlaces, ShowNotes, Cheer, Rest, SwitchMusic, Greet, Leave)

private:
    // Both panels are set on each call, so exactly one is left switched on whatever was shown
    // before. The marker moves with them, to -285 for notes or -450 for places, and its label is
    // rewritten to match.
    void ShowTab(bool notes) {
        m_Places->SetActive(!notes);
        m_Notes->SetActive(notes);
        m_ShownTab->SetX(notes ? -285.0f : -450.0f);
        m_ShownTab->GetBelow<Label>()->SetText(notes ? "Notes" : "Places");
    }
};
REGISTER(SampleWindow)
