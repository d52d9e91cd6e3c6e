/*
 * Checks that shaders are found by name, that a renderer's own materials are kept apart from
 * shared ones, and that materials without a holder are freed while the game advances.
 */
#include "platform/render/Camera.h"
#include "platform/render/ScenePicture.h"
#include "support/GameTest.h"

TEST_F(GameTest, EveryShaderThatTheGameAsksForExists) {
    for (const char* name :
         {"Custom/BRDF", "Custom/SelfIllumin", "Custom/Transparent", "Custom/RimLight", "Custom/Particles",
          "GUI/Text Shader", "Particles/Alpha Blended", "Unlit/Transparent Colored"})
        EXPECT_TRUE(Shader::Find(name)) << name;
    EXPECT_FALSE(Shader::Find("Custom/Unknown"));
    EXPECT_FALSE(Material::Make(Shader::Find("Custom/Unknown")));
}

TEST_F(GameTest, RendererChangesOnlyItsOwnMaterials) {
    Ref<Material> shared = Material::Make(Shader::Find("Custom/Transparent"));
    Ref<ScenePicture> one = Object::Make("one")->Add<ScenePicture>(),
                      other = Object::Make("other")->Add<ScenePicture>();
    one->SetMaterials({nullptr, shared});
    other->SetMaterials({shared});
    // The shared material sits in two renderers, so asking for the own ones must split it first;
    // otherwise the other picture would turn red as well.
    one->OwnMaterials()[1]->SetColor(Material::MainColor, {1, 0, 0, 0.5f});
    EXPECT_EQ(other->Materials()[0]->ColorOf(), Color());
    EXPECT_EQ(other->OwnMaterial()->ColorOf(), Color());
    // The first slot was filled with nullptr, and owning the materials makes none up for it.
    EXPECT_FALSE(one->OwnMaterial());

    Ref<ScenePicture> copy = Copy(&one->Owner())->Get<ScenePicture>();
    copy->OwnMaterials()[1]->SetNumber("_Shininess", 2);
    EXPECT_EQ(copy->Materials()[1]->ColorOf().a, 0.5f);
    EXPECT_EQ(one->Materials()[1]->NumberOf("_Shininess"), 0);
}

TEST_F(GameTest, MaterialsThatNobodyUsesGo) {
    Ref<Material> used = Material::Make(Shader::Find("Custom/BRDF"));
    Texture texture("icon", 1, 1, Texture::Bytes());
    for (int i = 0; i < 100; ++i) {
        Material::Make(used->UsedShader())->SetTexture(Material::MainTexture, &texture);
        Advance();
    }
    EXPECT_TRUE(used);
    // A hundred dropped materials each took this texture, so materials that stayed alive would
    // leave the count far above 1.
    EXPECT_EQ(texture.References(), 1);
}
