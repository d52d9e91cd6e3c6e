#include "battle/stage/Camera.h"

#include "battle/Stage.h"

void Stage::ShowLightmaps(bool bShow) {
    constexpr Color Grey{0.35f, 0.35f, 0.35f};
    Lighting::SetBaked(bShow ? m_aSceneLightmapData : std::nullopt);
    Lighting::SetSurrounding(bShow ? m_SceneAmbientLight : Grey);
}
