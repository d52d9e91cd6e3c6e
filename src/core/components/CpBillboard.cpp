/*
 * Copies the main camera's rotation after the updates that may have turned it.
 */
#include "core/components/CpBillboard.h"

#include "platform/render/Camera.h"

REGISTER(CpBillboard)

void CpBillboard::OnAfterUpdate() {
    if (Ref<Camera> camera = Camera::Main()) Owner().SetWorldRotation(camera->Owner().WorldRotation());
}
