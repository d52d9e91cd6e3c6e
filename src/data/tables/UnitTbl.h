#pragma once

#include "data/Row.h"

// Everyone who can appear in the game: heroes in each of their grades, pets, monsters, bosses. A row has
// their numbers, skills, looks, voices and lines.

enum class eUnitDataType { Human, Monster, Gorzan, Pet, GuildRaidBoss, Vethra, CNT };
enum class eUnitGroupType { Normal, Event, EvilRegion, CNT };
enum class eClassType { Defencer, Attacker, Supporter, Mage, Etc, CNT };
enum class eUnitGenderType { Male, Female, None, CNT };
enum class eGrade { Normal, Magic, Rare, Master, Unique, Legend, CNT };
enum class eAttackType { Melee, Range, CNT };
enum class eAttribute { Tree, Fire, Earth, Iron, Water, CNT };

struct CUnitData {
    std::uint16_t wIdx = 0;
    std::string_view Code;
    eUnitDataType unitDataType = eUnitDataType::Human;
    eUnitGroupType unitGroup = eUnitGroupType::Normal;
    eClassType classType = eClassType::Defencer;
    eUnitGenderType gender = eUnitGenderType::Male;
    std::string_view strBaseCode = NoCode;                  // shared by all grades of a hero
    std::string_view strPartyBaseCode = NoCode;             // stands in a party only once
    Array<std::string_view, 3> strChainCode = NoCodes<3>(); // ChainTbl
    eGrade grade = eGrade::Normal;
    eAttackType attackType = eAttackType::Melee;
    eAttribute attribute = eAttribute::Tree;
    std::uint8_t byNamed = 0; // 1 for a monster with a name, which has a glowing rim
    float fRare = 0;
    int nBook = -1;              // number in the collection book, -1 for none
    std::uint8_t byChatting = 0; // 1 when the chat announces that a player got it

    // At level 1, and what each level adds
    float fStr = 0, fStrInc = 0;
    float fDex = 0, fDexInc = 0;
    float fInt = 0, fIntInc = 0;
    float fAD = 0, fADInc = 0; // physical attack
    float fAP = 0, fAPInc = 0; // magic attack
    float fADDef = 0, fADDefInc = 0;
    float fAPReg = 0, fAPRegInc = 0;
    float fHealth = 0, fHealthInc = 0;
    float fAtkDist = 0, fAtkDistInc = 0;
    float fAtkSpeed = 0, fAtkSpeedInc = 0;
    float fStrong = 0, fStrong_Lv = 0; // tenacity
    float fHitRate = 0, fDodgeRate = 0, fCriticalRate = 0;

    int nUpgradeCost = 0; // of feeding it to another hero, and the experience that this gives
    int nUpgradeExp = 0;
    int nHeroBuy = -1; // price in hero coins, below 0 when it isn't for sale

    Array<std::string_view, 7> aSkill = NoCodes<7>(); // SkillTbl; the last is the special skill
    Array<float, 7> aCoolTime{};                      // seconds of a battle before it uses them by itself
    std::string_view LeaderBuff = NoCode;             // SkillTbl
    std::string_view strEnchantMaterial = NoCode;     // ItemTbl
    std::string_view EvolutionCode = NoCode;          // EvolutionDataTbl
    std::string_view AwakenCode = NoCode;             // EvolutionDataTbl
    std::string_view strExtractCode = NoCode;

    std::string_view IconCode = NoCode;
    float fCharScale = 1;
    std::string_view ResCode = NoCode;
    std::string_view Skill_Portrait = NoCode;
    std::string_view BulletCode = NoCode;
    std::string_view HitCode = NoCode;

    std::string_view AttackStartSound = NoCode;
    Array<std::string_view, 4> aShoutSound = NoCodes<4>();
    std::string_view AttackSound = NoCode, BulletFireSound = NoCode, HitSound = NoCode, LastHitSound = NoCode;
    Array<std::string_view, 4> aAttackedSound = NoCodes<4>();
    std::string_view LobbySound = NoCode, EnterExploreSound = NoCode, BattleStartSound = NoCode;
    std::string_view BattleWinSound = NoCode, BattleDefeatSound = NoCode, EquipItemSound = NoCode;

    // Said to the leader of the enemies when it is this unit, and its answer: aStartEvent, aStartTarget
    std::string_view EventLineCode = NoCode;

    struct S_Lines {
        std::string_view strLine = NoCode; // S_KW
        float fCooltime = 0;               // milliseconds before it is said
        FIELDS(strLine, fCooltime)
    };
    Array<S_Lines, 3> aStageFirstLine; // to a party that it meets in a stage for the first time
    Array<S_Lines, 3> aStageLine;      // later

    LocalText aName = NoText;
    LocalText aBattleStart = NoText;
    LocalText aStartEvent = NoText;
    LocalText aStartTarget = NoText;
    LocalText aDescription = NoText;
    LocalText aGetWay = NoText;
    LocalText aExploreStart = NoText;

    FIELDS(wIdx, Code, unitDataType, unitGroup, classType, gender, strBaseCode, strPartyBaseCode,
           strChainCode, grade, attackType, attribute, byNamed, fRare, nBook, byChatting, fStr, fStrInc, fDex,
           fDexInc, fInt, fIntInc, fAD, fADInc, fAP, fAPInc, fADDef, fADDefInc, fAPReg, fAPRegInc, fHealth,
           fHealthInc, fAtkDist, fAtkDistInc, fAtkSpeed, fAtkSpeedInc, fStrong, fStrong_Lv, fHitRate,
           fDodgeRate, fCriticalRate, nUpgradeCost, nUpgradeExp, nHeroBuy, Pairs(aSkill, aCoolTime),
           LeaderBuff, strEnchantMaterial, EvolutionCode, AwakenCode, strExtractCode, IconCode, fCharScale,
           ResCode, Skill_Portrait, BulletCode, HitCode, AttackStartSound, aShoutSound, AttackSound,
           BulletFireSound, HitSound, LastHitSound, aAttackedSound, LobbySound, EnterExploreSound,
           BattleStartSound, BattleWinSound, BattleDefeatSound, EquipItemSound, EventLineCode,
           aStageFirstLine, aStageLine, aName, aBattleStart, aStartEvent, aStartTarget, Lines(aDescription),
           aGetWay, aExploreStart)
};

namespace UnitTbl {

Row<CUnitData> GetData(std::uint16_t wIdx);
Row<CUnitData> GetData(std::string_view Code);

// The groups of the collection book: each hero by its lowest grade.
extern List<Row<CUnitData>> m_aBook_Hero, m_aBook_Monster, m_aBook_Pet, m_aBook_Event, m_aBook_EvilRegion;

void Add(const CUnitData& unit);

}
