#include "engine/graphics/render/DrawList.h"

#include "engine/graphics/Material.h"
#include "engine/graphics/Texture.h"

namespace Engine {
namespace {

class DrawListTest : public testing::Test {
protected:
    void Add(Box box, std::shared_ptr<Texture> texture = nullptr, Color color = Color::White)
    {
        Mesh mesh;
        mesh.Use(std::move(texture));
        mesh.AddQuad(box, color);
        list.Add(mesh, {}, Color::White, nullptr);
    }

    DrawList list{{100, 100}, Matrix::Orthographic({0, 0, 100, 100}, -1, 1)};
    std::shared_ptr<Texture> glyphs = std::make_shared<Texture>(Bitmap(1, 1));
};

TEST_F(DrawListTest, PanelsWithCaptionsNeedOnlyTwoBatches)
{
    for (const float y : {0.0f, 30.0f, 60.0f}) {
        Add({0, y, 100, 20});
        Add({10, y + 5, 50, 10}, glyphs);
    }
    EXPECT_EQ(list.Batches().size(), 2);
}

TEST_F(DrawListTest, BatchingKeepsOverlappingObjectsInOrder)
{
    Add({0, 0, 50, 50});
    Add({10, 10, 20, 20}, glyphs);
    Add({25, 25, 50, 50});
    EXPECT_EQ(list.Batches().size(), 3);
}

TEST_F(DrawListTest, EqualMaterialsShareABatch)
{
    Mesh mesh;
    mesh.AddQuad({0, 0, 50, 50}, Color::White);
    for (const char* material : {"", "Additive", "", "Glow _Width=3", "Glow _Width=3", "Glow _Width=4"})
        list.Add(mesh, {}, Color::White, Material::Parse(material));

    EXPECT_EQ(list.Batches().size(), 3);
    EXPECT_EQ(list.Vertices()[0].premultipliedColor, Color::White);
    EXPECT_EQ(list.Vertices()[4].premultipliedColor, Color::White.WithAlpha(0));
}

TEST_F(DrawListTest, LeavesOutInvisibleObjects)
{
    Add({100, 0, 50, 50});
    Add({0, 0, 50, 50}, nullptr, Color::Clear);
    list.PushMask(Box{0, 0, 40, 40}, {});
    Add({50, 50, 10, 10});
    list.PopMask();

    EXPECT_TRUE(list.Batches().empty());
    EXPECT_TRUE(list.Vertices().empty());
}

TEST_F(DrawListTest, TheRoundCornersOfAMaskAffectOnlyObjectsNearThem)
{
    ASSERT_TRUE(list.TryPushMask({{0, 0, 100, 100}, CornerRadii::All(20)}, {}));
    Add({20, 20, 60, 60});
    Add({0, 0, 10, 10});

    ASSERT_EQ(list.Batches().size(), 2);
    EXPECT_TRUE(list.Batches()[0].clip.round.empty());
    EXPECT_EQ(list.Batches()[1].clip.round.size(), 1);
}

} // namespace
} // namespace Engine
