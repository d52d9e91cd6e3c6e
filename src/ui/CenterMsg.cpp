/*
 * Builds each message from a template and fits its background to the text. It then either fades
 * out by itself or joins a list that Close fades out as a whole.
 */
#include "ui/CenterMsg.h"

#include "core/Utility.h"
#include "core/resources/ResourceMgr.h"
#include "platform/ui/Sprite.h"
#include "ui/CpDestroy.h"
#include "ui/UIMgr.h"

namespace {

List<Ref<Object>> staying;

void FadeOut(const Ref<Object>& message) {
    // At normal speed it is invisible after 1 + 0.3 seconds, before it goes at 2.
    if (Ref<TweenAlpha> fade = TweenAlpha::Begin(message, 0.3f, 0)) fade->SetDelay(1);
    CpDestroy::Begin(message, 2);
}

}

void CenterMsg::Show(std::string_view strText, bool bAutoDestroy) {
    Ref<Object> message = ResourceMgr::Instantiate("UI", "pf_CenterMsg", eLoadType::AssetBundle);
    if (!message) return;
    message->SetParent(UIMgr::UINormal());
    message->SetPosition({0, 0, -25});

    Ref<Label> label = message->GetBelow<Label>();
    Ref<Sprite> background = message->GetBelow<Sprite>();
    Utility::SetTextWithFont(label, strText);
    background->SetWidth(static_cast<float>(label->Width() + 100));
    background->SetHeight(static_cast<float>(label->Height() + 20));

    if (bAutoDestroy)
        FadeOut(message);
    else
        staying.push_back(message);
}

void CenterMsg::Close() {
    // The list is emptied first, so a second Close doesn't start the same fades again.
    for (const Ref<Object>& message : std::exchange(staying, {})) FadeOut(message);
}
