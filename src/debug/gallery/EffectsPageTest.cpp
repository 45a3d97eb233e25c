#include "debug/gallery/testing/GalleryTest.h"
#include "engine/app/Clock.h"
#include "engine/app/Screen.h"
#include "engine/graphics/Renderer.h"
#include "ui/effects/TextureExtensions.h"

namespace {

using EffectsPageTest = GalleryTest;

TEST_F(EffectsPageTest, AfterTwoQuickReplaysTheLoadingEffectRestoresThePicture)
{
    Screen::SetSize(480, 270);
    OpenPage("Effects");
    const Ref<TextureImage> loading = FindEverywhere<TextureImage>().back();
    const std::shared_ptr<Texture> texture = loading->GetTexture();

    Press("replay");
    Press("replay");
    EXPECT_EQ(loading->GetMaterial(), TextureExtensions::GetLoadingMaterial(*loading));
    Renderer::DrawScreen();
    // Lets the time run faster, so that the effects end after a few frames. More frames would take long, because the
    // Autograph effect is drawn again in each frame until it ends.
    Clock::SetScale(25);
    Step(4);

    EXPECT_FALSE(loading->GetMaterial());
    EXPECT_EQ(loading->GetTexture(), texture);
}

} // namespace
