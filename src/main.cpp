#include "platform/app/App.h"
#include "platform/assets/Assets.h"
#include "platform/render/Camera.h"

int main() {
    Object::Make("camera")->Add<Camera>()->SetFlatHeight(720);
    Copy(Assets::Load("Prefabs/UI/Sample"));
    return App::Run("Game") ? 0 : 1;
}
