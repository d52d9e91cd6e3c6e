#pragma once

// Shows developers a hero's model and its clips.

namespace ResourceTest {

void CreateUnit();
void UnitAni_Idle();
void UnitAni_Run();
void UnitAni_Attack();

}
