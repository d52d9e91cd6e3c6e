/*
 * Keeps copies of unit models and ground effects that are made before they are needed and handed
 * out one at a time. A code leads to a template, which is loaded on first use and kept in a map;
 * copies of it wait inactive in one pool, and asking for a unit takes a fitting copy or makes a
 * new one on the spot. The three ground effects have a pool each and are made through the effect
 * manager instead. What has been handed out is in no pool any more, so ClearAll leaves it alone.
 */
#include "battle/presentation/UnitResMgr.h"

#include "battle/presentation/EffectMgr.h"
#include "core/debug/CpDebug.h"
#include "core/resources/ResourceMgr.h"

namespace {

using Pool = List<Ref<Object>>;

Map<std::string, Ref<Template>> m_mapData;
Pool m_listUnitRes;

// What every unit has below it, besides its body.
struct GroundEffect {
    std::string_view code;
    Vec3 position;
    Pool ready;

    void Add();
    Ref<Object> New();
};
GroundEffect circleShadow{"Shadow", {0, 0.01f, 0}};
GroundEffect runEffect{"Effect_Run", {0, 0, 0}};
GroundEffect dashEffect{"Effect_Dash_Default", {0, 0, 0}};

void GroundEffect::Add() {
    Ref<Object> copy = EffectMgr::CreateMark(code);
    if (!copy) return CpDebug::Log(fmt::format("{} 이펙트 리소스를 찾을 수 없습니다.", code));
    copy->SetPosition(position);
    copy->SetActive(false);
    ready.push_back(copy);
}

// A level change takes along what was made while it was on its way.
void ForgetGone(Pool& pool) {
    std::erase_if(pool, [](const Ref<Object>& made) { return !made; });
}

// The place must be that of an element, not end(), and it is invalid after the call.
Ref<Object> Take(Pool& pool, Pool::iterator place) {
    Ref<Object> taken = *place;
    pool.erase(place);
    taken->SetActive(true);
    return taken;
}

Ref<Object> GroundEffect::New() {
    ForgetGone(ready);
    if (ready.empty()) Add();
    return ready.empty() ? nullptr : Take(ready, ready.begin());
}

Pool::iterator FindReady(std::string_view Code) {
    ForgetGone(m_listUnitRes);
    std::string code = ToUpper(Code);
    // Case doesn't matter: "hero" finds a unit named "Hero_01". An empty code would fit the first
    // unit in the pool, so New_UnitRes turns it away before searching.
    return std::find_if(m_listUnitRes.begin(), m_listUnitRes.end(), [&](const Ref<Object>& unit) {
        return ToUpper(unit->Name()).find(code) != code.npos;
    });
}

}

namespace UnitResMgr {

Ref<Template> GetData(std::string_view Code) {
    // A kept template may have gone meanwhile; then it is loaded again and takes the place of the
    // dead entry.
    if (const Ref<Template>* known = m_mapData.Find(Code); known && *known) return *known;
    Ref<Template> unit = As<Template>(ResourceMgr::Load("Unit", Code, eLoadType::AssetBundle));
    // A failed load isn't remembered, so the next call for the same code tries again.
    if (unit) m_mapData.insert_or_assign(std::string(Code), unit);
    return unit;
}

void Add_UnitRes(std::string_view Code) {
    Ref<Template> unit = Code.empty() ? nullptr : GetData(Code);
    if (!unit) return;
    m_listUnitRes.push_back(Copy(unit));
    m_listUnitRes.back()->SetActive(false);
}

bool Find_UnitRes(std::string_view Code) {
    auto ready = FindReady(Code);
    return ready != m_listUnitRes.end();
}

Ref<Object> New_UnitRes(std::string_view Code) {
    if (Code.empty()) return {};
    if (auto ready = FindReady(Code); ready != m_listUnitRes.end()) return Take(m_listUnitRes, ready);
    return Copy(GetData(Code));
}

void Add_CircleShadow() { circleShadow.Add(); }
void Add_RunEffect() { runEffect.Add(); }
void Add_DashEffect() { dashEffect.Add(); }
Ref<Object> New_CircleShadow() { return circleShadow.New(); }
Ref<Object> New_RunEffect() { return runEffect.New(); }
Ref<Object> New_DashEffect() { return dashEffect.New(); }

// The level that is being left takes the shadows and the dust with it.
void ClearAll() {
    m_mapData.clear();
    for (const Ref<Object>& unit : m_listUnitRes) Destroy(unit);
    m_listUnitRes.clear();
    for (GroundEffect* effect : {&circleShadow, &runEffect, &dashEffect}) effect->ready.clear();
}

}
