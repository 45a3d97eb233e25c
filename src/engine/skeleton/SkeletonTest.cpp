#include "engine/graphics/Mesh.h"
#include "engine/skeleton/Atlas.h"
#include "engine/skeleton/SkeletonGraphic.h"
#include "engine/skeleton/SkeletonJson.h"
#include "engine/testing/EngineTest.h"

namespace {

constexpr const char* AtlasText =
    "\npage.png\n100 100\nhand 10 20 20 10 0 0 0 20 10 -1\nglove 50 0 20 10 1 4 0 24 10 -1\n";

constexpr const char* FigureText = R"({
    "bones": [{"name": "root", "y": 5}, {"name": "arm", "parent": "root", "x": 10, "turn": 90}],
    "slots": [{"name": "hand", "bone": "arm", "attachment": "hand"}],
    "skins": [{"name": "default", "attachments": {"hand": {"hand": {"x": 30}}}},
              {"name": "winter", "attachments": {"hand": {"hand": {"picture": "glove"}}}}],
    "motions": {"swing": {"bones": {"arm": {"turn": [[0, 0], [1, 40]]}}},
                "hide": {"bones": {"arm": {"scaleX": [[0, 1], [0.5, 3]]}}, "slots": {"hand": [[0.25, ""]]}}}})";

class SkeletonTest : public EngineTest {
protected:
    SkeletonTest()
    {
        _figure->Initialize(std::make_shared<SkeletonData>(ReadSkeleton(FigureText, Atlas::Parse(AtlasText), 2)));
        _figure->Tracks().OnComplete.Add(_figure.Get(), [this] { ++_completions; });
    }

    void ExpectBottomLeftCorner(Vector2 position, Vector2 uv)
    {
        const Vertex& corner = _figure->GetMesh().vertices.at(0);
        EXPECT_NEAR(Distance(corner.position.XY(), position), 0, 0.001f) << corner.position;
        EXPECT_NEAR(Distance(corner.uv, uv), 0, 0.001f) << corner.uv;
    }

    const BonePose& Arm() const { return _figure->GetSkeleton()->PoseOf("arm"); }

    Ref<SkeletonGraphic> _figure = Make<SkeletonGraphic>();
    int _completions = 0;
};

} // namespace

TEST_F(SkeletonTest, PicturesStoredRotatedAreTurnedBackWhenDrawn)
{
    ExpectBottomLeftCorner({30, 50}, {0.1f, 0.7f});
    _figure->GetSkeleton()->SetSkin("winter");
    _figure->UpdateNow();
    ExpectBottomLeftCorner({30, -6}, {0.6f, 0.8f});
}

TEST_F(SkeletonTest, AQueuedMotionStartsOnlyAfterTheCurrentLoop)
{
    _figure->Tracks().Set(0, "swing", true);
    StepSeconds(1.5f);
    EXPECT_NEAR(Arm().turn, 110, 0.01f);
    EXPECT_EQ(_completions, 1);

    _figure->Tracks().Add(0, "hide", false, 0.2f);
    StepSeconds(0.6f);
    EXPECT_EQ(_figure->Tracks().MotionOn(0), "swing");
    StepSeconds(3);
    EXPECT_EQ(_completions, 3);
    EXPECT_EQ(std::pair(Arm().turn, Arm().scaleX), std::pair(90.0f, 3.0f));
    EXPECT_TRUE(_figure->GetMesh().IsEmpty());
}

TEST_F(SkeletonTest, AnUnknownMotionOrSkinIsRefused)
{
    _figure->Tracks().Set(0, "swing", true);
    EXPECT_THROW(_figure->Tracks().Set(0, "fly", true), std::invalid_argument);
    EXPECT_THROW(_figure->Tracks().Set(1, "fly", true), std::invalid_argument);
    EXPECT_THROW(_figure->GetSkeleton()->SetSkin("summer"), std::invalid_argument);
    Step();
    EXPECT_EQ(_figure->Tracks().MotionOn(0), "swing");
}

TEST(SkeletonJson, BrokenFilesThrowInsteadOfBeingDrawn)
{
    const std::string head = R"({"bones": [{"name": "a"}], "slots": [{"name": "s", "bone": "a"}], )";
    for (
        const std::string& text : {
            std::string(R"({"bones": [{"name": "a", "parent": "a"}]})"),
            head + R"("skins": [{"attachments": {"s": {"hat": {}}}}]})",
            head
                + R"("skins": [{"attachments": {"s": {"hand": {"mesh": {"points": [[0, 0, 0, 0]], "triangles": [0, 0, 1]}}}}}]})",
            head + R"("motions": {"m": {"bones": {"a": {"turn": []}}}}})",
            head + R"("motions": {"m": {"bones": {"a": {"turn": [[0]]}}}}})",
        })
        EXPECT_THROW(ReadSkeleton(text, Atlas::Parse(AtlasText), 1), std::exception) << text;
    EXPECT_THROW(Atlas::Parse("\npage.png\n"), std::runtime_error);
}
