/*
 * Opens the window about the boxes and switches it between the view of all three and the page of
 * one. The Cmd_ML functions go through MileageInfo to the window, where ShowPage makes every
 * switch, so that exactly one of the two views is active.
 */
#include "lobby/MileageInfo.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "data/tables/ItemTbl.h"
#include "data/tables/MileageTbl.h"
#include "platform/ui/Picture.h"
#include "ui/CpTweenCmd.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"

class CpUI_MileageInfo : public Window<CpUI_MileageInfo> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "MileageInfo", .vPos{0, 0, -60}};

    // Always begins with all the boxes.
    static void Show(bool bShow) {
        if (!bShow) return Close(true);
        if (Open()) m_This->ShowPage(nullptr);
    }

    void OnCreated() override {
        // Rows of MileageTbl begin at 1, so picture 0 takes row 1. If a row or its item is
        // missing, the picture stays as it is.
        for (int i = 0; i < std::ssize(m_utGift); ++i)
            if (Row<CMileageData> tier = MileageTbl::GetData(i + 1))
                if (Row<CItemData> box = ItemTbl::GetData(tier->gift.Code))
                    CpTweenCmd::Texture(m_utGift[i], "UITexture_Icon_Item", box->iconResCode);
    }

    struct GiftPage {
        std::string_view strTitle, strInfo;
    };
    // None: all the boxes.
    void ShowPage(const GiftPage* gift) {
        m_goTotalInfo->SetActive(!gift);
        m_goGiftInfo->SetActive(gift);
        if (!gift) return;
        // The first function tells whether the page is still open, the second goes back to all the
        // boxes. They look m_This up when called, as the window may be closed by then.
        OverScreen::Add([] { return m_This && m_This->m_goGiftInfo->IsActive(); },
                        [] { m_This->ShowPage(nullptr); });
        Utility::SetTextWithFont(m_ulGiftTitle, KW::Get(gift->strTitle));
        Utility::SetTextWithFont(m_ulGiftInfo, KW::Get(gift->strInfo));
    }

    Ref<Object> m_goTotalInfo, m_goGiftInfo;
    Array<Ref<Picture>, 3> m_utGift;
    Ref<Label> m_ulGiftTitle, m_ulGiftInfo;
    FIELDS(m_goTotalInfo, m_goGiftInfo, m_utGift, m_ulGiftTitle, m_ulGiftInfo)
};
REGISTER(CpUI_MileageInfo)

void MileageInfo::Show(bool bShow) { CpUI_MileageInfo::Show(bShow); }

void MileageInfo::UpdateUI_GiftInfo(bool bShow, int idx) {
    // Static, so that the pointer given to ShowPage doesn't point into this call's stack.
    static constexpr CpUI_MileageInfo::GiftPage pages[] = {
        {"STR_MILEAGE_05", "STR_MILEAGE_08"},
        {"STR_MILEAGE_06", "STR_MILEAGE_09"},
        {"STR_MILEAGE_07", "STR_MILEAGE_10"},
    };
    // The place is checked on closing too, which is why Cmd_ML_CloseGiftInfo passes a valid 0.
    // Places 0 to 2 stand for rows 1 to 3.
    if (!CpUI_MileageInfo::m_This || idx < 0 || idx >= std::ssize(pages)) return;
    CpUI_MileageInfo::m_This->ShowPage(bShow ? &pages[idx] : nullptr);
}

void Cmd_ML_OpenInfo() { MileageInfo::Show(true); }
void Cmd_ML_CloseInfo() { MileageInfo::Show(false); }
// nValue comes unchecked from the command; UpdateUI_GiftInfo ignores what is out of range.
void Cmd_ML_OpenGiftInfo(int nValue) { MileageInfo::UpdateUI_GiftInfo(true, nValue); }
void Cmd_ML_CloseGiftInfo() { MileageInfo::UpdateUI_GiftInfo(false, 0); }
