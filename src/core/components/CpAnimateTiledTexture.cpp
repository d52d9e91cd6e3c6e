/*
 * Picks the cell from the game clock, so it keeps no state, and moves the material's texture
 * window onto it.
 */
#include "core/components/CpAnimateTiledTexture.h"

#include "platform/render/Renderer.h"

REGISTER(CpAnimateTiledTexture)

void CpAnimateTiledTexture::OnUpdate() {
    Ref<Renderer> renderer = Owner().Get<Renderer>();
    Ref<Material> material = renderer ? renderer->OwnMaterial() : nullptr;
    if (!material) return;
    int columns = std::max(colCount, 1);
    Vec2 cell = 1.0f / Vec2(columns, std::max(rowCount, 1));
    int frame = ToWhole<int>(Clock::Time() * static_cast<float>(fps)) % std::max(totalCells, 1);
    Vec2 at(colNumber + frame % columns, rowNumber + frame / columns);
    // Rows count from the top, texture offsets from the bottom: of 4 rows, row 0 starts at 0.75.
    material->SetOffset(Material::MainTexture, {at.x * cell.x, 1 - cell.y - at.y * cell.y});
    material->SetScale(Material::MainTexture, cell);
}
