/*
 * Gives the renderers below an object a draw order derived from the batch of a widget.
 * SetUIEffectDepth attaches the component and stores its target; OnUpdate then tries Apply each
 * frame until the widget has a batch, and switches itself off after that unless AlwaysUpdate is
 * set.
 */
#include "ui/CpUIEffectDepthCtrl.h"

#include "platform/render/Renderer.h"

REGISTER(CpUIEffectDepthCtrl)

void CpUIEffectDepthCtrl::SetUIEffectDepth(const Ref<Object>& obj, const Ref<Widget>& target,
                                           Alignment type) {
    if (!obj) return;
    Ref<CpUIEffectDepthCtrl> control = obj->GetOrAdd<CpUIEffectDepthCtrl>();
    control->target = target;
    control->alignment = type;
}

void CpUIEffectDepthCtrl::OnUpdate() {
    if (Apply() && !AlwaysUpdate) SetEnabled(false);
}

bool CpUIEffectDepthCtrl::Apply() {
    std::optional<DrawOrder> batch = target ? target->Batch() : std::nullopt;
    if (!batch) return false;
    constexpr int TopQueue = 3100;
    // For a batch in queue 3000, FRONT gives 3001 and BACK 2999. TOP takes the fixed queue and
    // also a sorting order one higher.
    int queue = alignment == TOP ? TopQueue : batch->queue + (alignment == FRONT ? 1 : -1);
    for (const Ref<Renderer>& renderer : Owner().GetAllBelow<Renderer>(Inactive::Skip)) {
        renderer->SetSortingOrder(batch->sorting + (alignment == TOP ? 1 : 0));
        for (const Ref<Material>& material : renderer->OwnMaterials())
            if (material) material->SetDrawQueue(queue);
    }
    return true;
}
