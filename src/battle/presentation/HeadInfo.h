#pragma once

#include "platform/ui/Anchor.h"
#include "platform/ui/Label.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"

// The bar above the head of who fights: health, buffs, and what it says. Twelve are made ahead and go from
// one unit to the next.

class CUnit;
struct CBuff;

class HeadInfo : public Component {
public:
    // Once, when the game starts.
    static void Init();

    // For units in battles. None when there is no interface, or no template for it.
    static Ref<HeadInfo> InitHeadInfo(const Ref<CUnit>& Unit);
    static void Delete(const Ref<HeadInfo>& headInfo);
    // Of those that nobody has.
    static void SetScaleAllHeadInfo(float fScale);

    void Show(bool bShow);
    void SetScale(float fScale);
    void ProcMent(std::string_view strMent, float fDelay); // seconds
    void UpdateUI_BuffDebuff();
    // The name of one that has just been laid.
    void UpdateUI_BuffDebuffAlram(const CBuff& AddBuff);

    Ref<Anchor> m_HeadInfoRoot;
    Ref<Panel> m_Panel;
    Ref<Sprite> m_HP; // the whole bar. What is missing lies over it:
    Ref<Sprite> m_HPGage, m_HPGage_Shield, m_HPGageAfter;
    Ref<Object> m_goBuffTop;
    Array<Ref<Picture>, 8> m_aBuff, m_aBuffT; // icons and their frames
    Ref<Object> m_goBuffMent;                 // where names of new buffs rise from
    Ref<Sprite> m_Ment, m_MentTail;           // the speech bubble
    Ref<Label> m_MentText;
    FIELDS(m_HeadInfoRoot, m_Panel, m_HP, m_HPGage, m_HPGage_Shield, m_HPGageAfter, m_goBuffTop, m_aBuff,
           m_aBuffT, m_goBuffMent, m_Ment, m_MentTail, m_MentText)

    void OnAfterUpdate() override;

private:
    struct cMentInfo {
        std::string ment;
        float fStart = 0; // game time
    };

    static void Add();
    static Ref<HeadInfo> New();
    void Update_Ment();
    void Speak(const std::string& strMent);
    void Update_Place();
    void KeepInSight();
    List<const HeadInfo*> FindNearer() const;
    void Update_Order();
    void Update_Gage();

    Ref<CUnit> m_Unit; // none while nobody has it
    bool m_bShow = false;
    Ref<Object> m_Body;  // which it hangs above; a unit can take another shape
    Ref<Object> m_Paper; // leans back when it is seen from above; none for other bodies
    float m_fHeight = 0;
    float m_fDistance = 0; // from the camera
    // In units of the interface:
    Vec2 m_Place{0};    // of the bar, from the upper left
    float m_fAbove = 0; // what it takes with its icons
    float m_fAside = 0; // how far it makes room for others
    List<cMentInfo> m_MentInfo;
    float m_fMentEnd = 0; // game time at which the bubble goes; 0 when there is none
};

// What is missing of a bar, from 0 to 1: a loss trails, a gain shows at once.
void TrailLoss(Sprite& after, float fLoss);
