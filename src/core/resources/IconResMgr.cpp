/*
 * Looks in a map by the icon's name first and loads only what isn't there; ClearAll gives up the
 * map's references.
 */
#include "core/resources/IconResMgr.h"

#include "core/resources/ResourceMgr.h"

static Map<std::string, Ref<Texture>> m_mapData;

Ref<Texture> IconResMgr::GetData(std::string_view bundleName, std::string_view Code) {
    if (const Ref<Texture>* known = m_mapData.Find(Code); known && *known) return *known;
    Ref<Texture> texture = bundleName.empty()
                               ? Assets::Load<Texture>(Code)
                               : As<Texture>(ResourceMgr::LoadResource(Code, bundleName, IsKind<Texture>));
    // A miss isn't kept, so an icon whose bundle is added later can still be found.
    if (texture) m_mapData.insert_or_assign(std::string(Code), texture);
    return texture;
}

void IconResMgr::ClearAll() { m_mapData.clear(); }
