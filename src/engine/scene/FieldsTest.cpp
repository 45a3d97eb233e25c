#include "engine/math/Margins.h"
#include "engine/math/Vector2.h"
#include "engine/testing/EngineTest.h"

namespace Engine::FieldSamples {

using testing::ElementsAre;

enum class Side { Left, Right };

const EnumTable& DescribeEnum(Side)
{
    static const EnumTable table{{Side::Left, "Left"}, {Side::Right, "Right"}};
    return table;
}

struct Music {
    std::string name;
};

class NeverDefined;

struct IPart {
    virtual ~IPart() = default;
    int number = 7;
};

struct SamplePart : Component, IPart {};

struct SampleBase : Component {
    Setting<float> speed{this, "speed", 1.5f};
    Wired<Node> frame{this, "frame", Optional};
};

struct SampleView : SampleBase {
    Wired<IPart> part{this, "part"};
    Wired<SamplePart[]> parts{this, "parts"};
    Wired<NeverDefined> unknown{this, "unknown"};
};

REGISTER_COMPONENT(IPart);
REGISTER_COMPONENT(SamplePart, IPart);
REGISTER_COMPONENT(FieldSamples::SampleView, SampleBase);
REGISTER_COMPONENT(SampleBase).Order(-5).Mark(Music{"home"});

class FieldsTest : public EngineTest {
protected:
    template <class T> static T Parse(std::string_view text)
    {
        FieldHolder holder;
        Setting<T> setting(&holder, "setting");
        setting.SetFromText(text);
        return setting;
    }

    Ref<SampleView> view = Make<SampleView>();
    Ref<SamplePart> part = Make<SamplePart>();
};

TEST_F(FieldsTest, AComponentMayBeRegisteredBeforeItsBaseClass)
{
    const Type type = Type::Named("SampleView");
    EXPECT_EQ(type, Type::Named("FieldSamples::SampleView"));
    EXPECT_EQ(Node::New()->Add(type)->GetType(), view->GetType());
    EXPECT_TRUE(type.DerivesFrom<SampleBase>());
    EXPECT_FALSE(type.DerivesFrom<IPart>());
    EXPECT_EQ(type.Order(), -5);
    EXPECT_EQ(type.FindMark<Music>()->name, "home");
    EXPECT_FALSE(Type::Of<IPart>().CanCreate());
    EXPECT_FALSE(Type::Named("Nobody"));
}

TEST_F(FieldsTest, RegisteringTwoTypesWithTheSameNameFails)
{
    struct Twin : Component {};
    TypeRegistration::Of<Twin>("Elsewhere::SamplePart");
    EXPECT_THROW(Type::All(), std::logic_error);
}

TEST_F(FieldsTest, FieldsOfTheMostDerivedClassComeFirst)
{
    std::vector<std::string_view> names;
    for (const Field* field : view->Fields())
        names.push_back(field->FieldName());
    EXPECT_THAT(names, ElementsAre("part", "parts", "unknown", "speed", "frame"));
}

TEST_F(FieldsTest, WiredFieldsAcceptInterfacesNodesAndLists)
{
    Node& node = *part->GetNode();
    EXPECT_TRUE(view->part.IsMissing());
    EXPECT_FALSE(view->frame.IsMissing());
    view->FindField("part")->Fill(node);
    view->FindField("frame")->Fill(node);
    view->FindField("parts")->Fill(node, 1);
    view->FindField("parts")->Fill(node);

    EXPECT_EQ(view->part->number, 7);
    EXPECT_EQ(view->frame.Get(), &node);
    EXPECT_THAT(view->parts, ElementsAre(nullptr, part, part));
    Destroy(part);
    EXPECT_FALSE(view->part);
}

TEST_F(FieldsTest, AFieldRefusesAnUnsuitableNodeOrText)
{
    EXPECT_THROW(view->part.Fill(*view->GetNode()), FieldError);
    EXPECT_THROW(view->part.Fill(*part->GetNode(), 2), FieldError);
    EXPECT_THROW(view->unknown.Fill(*part->GetNode()), FieldError);
    EXPECT_THROW(view->part.SetFromText("3"), FieldError);
    EXPECT_THROW(Parse<int>("1.5"), FieldError);
    EXPECT_THROW(Parse<float>("nan"), FieldError);
    EXPECT_THROW(Parse<bool>("1"), FieldError);
    EXPECT_THROW(Parse<Side>("Up"), FieldError);
    EXPECT_THROW(Parse<Vector2>("1 2 3"), FieldError);
}

TEST_F(FieldsTest, SettingsAreReadFromText)
{
    EXPECT_EQ(Parse<float>("-2.5"), -2.5f);
    EXPECT_EQ(Parse<Margins>("1 2").bottom, 2);
    EXPECT_EQ(Parse<std::optional<int>>(""), std::nullopt);
    EXPECT_THAT(Parse<std::vector<Side>>("right Left, 1"), ElementsAre(Side::Right, Side::Left, Side::Right));
    EXPECT_THAT(Parse<std::vector<Vector2>>("1 2, 3"), ElementsAre(Vector2(1, 2), Vector2(3, 3)));
    EXPECT_THAT(Parse<std::vector<std::string>>("a b, , c"), ElementsAre("a b", "", "c"));
}

} // namespace Engine::FieldSamples
