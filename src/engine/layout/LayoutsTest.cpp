#include "engine/layout/Layouts.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/layout/LayoutError.h"
#include "engine/layout/NextMark.h"
#include "engine/layout/Theme.h"
#include "engine/scene/EventField.h"
#include "engine/scene/Operation.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/EngineTest.h"

#include <fstream>
#include <gmock/gmock.h>

namespace Engine {
namespace {

using testing::HasSubstr;

struct Caption : Component {
    Setting<std::string> text{this, "text"};
    Setting<Color> color{this, "color"};
};

struct Bell : Component {
    Event<> OnRing;
    EventField ring{this, "ring", OnRing};
};

struct Tile : Component {
    Wired<Caption> caption{this, "_caption"};
    Wired<Node> neighbour{this, "_neighbour", Optional};
    Setting<int> level{this, "_level", 1};
};

struct Board : Component {
    void OnWake() override { tilesAtWake = tiles.Count(); }

    Wired<Tile[]> tiles{this, "_tiles", Optional};
    Wired<Caption> caption{this, "_caption", Optional};
    Wired<CanvasGroup> group{this, "_group", Optional};
    Operation close{this, "close", [this] { ++closings; }};
    int closings = 0;
    int tilesAtWake = -1;
};

struct Tuning : DataAsset {
    Setting<float> speed{this, "_speed"};
    Wired<Tuning[]> variants{this, "_variants", Optional};
};

struct Tuned : Component {
    Setting<Ref<Tuning>> tuning{this, "_tuning"};
    Setting<Template<Tile>> cell{this, "_cell"};
};

REGISTER_COMPONENT(Caption);
REGISTER_COMPONENT(Bell);
REGISTER_COMPONENT(Tile);
REGISTER_COMPONENT(Board);
REGISTER_COMPONENT(Tuning);
REGISTER_COMPONENT(Tuned);

class LayoutsTest : public EngineTest {
protected:
    LayoutsTest()
    {
        Layouts::Define("Tile", R"(<Tile size="100" _level="2">
                                     <Caption name="caption" id="_caption">own</Caption>
                                   </Tile>)");
    }

    template <class T = Node> static Ref<T> Open(std::string_view xml) { return Instantiate(Layouts::Parse<T>(xml)); }

    static std::string ErrorOf(std::string_view xml)
    {
        try {
            Open(xml);
        } catch (const LayoutError& error) {
            return error.what();
        }
        return "no error";
    }

    void WriteLayout(const std::string& path, std::string_view xml) const
    {
        std::filesystem::create_directories((_folder / path).parent_path());
        std::ofstream(_folder / path) << xml;
    }

    const std::filesystem::path _folder = std::filesystem::temp_directory_path() / "layouts";
};

TEST_F(LayoutsTest, FieldsAreFilledByIdBeforeAnyComponentWakes)
{
    const Ref<Board> board = Open<Board>(R"(
        <Board>
          <with><CanvasGroup id="_group" alpha="0.5" enabled="no"/></with>
          <Row><Tile id="_tiles" repeat="2" _level="$number"/></Row>
          <Tile id="_tiles[3]" name="last" active="no" next="江茉"/>
          <Caption id="_caption">
            two
              lines
          </Caption>
        </Board>)");

    EXPECT_EQ(board->tilesAtWake, 4);
    EXPECT_EQ(*board->tiles[1]->level, 2);
    EXPECT_FALSE(board->tiles[2]);
    EXPECT_FALSE(board->tiles[3]->GetNode()->IsActive());
    EXPECT_EQ(board->tiles[3]->GetNode()->Get<NextMark>()->Text(), "江茉");
    EXPECT_EQ(*board->tiles[0]->caption->text, "own");
    EXPECT_EQ(*board->caption->text, "two\nlines");
    EXPECT_EQ(board->group->Alpha(), 0.5f);
    EXPECT_FALSE(board->group->IsEnabled());
}

TEST_F(LayoutsTest, AnOuterLayoutOverridesAttributesOfItsParts)
{
    const Ref<Node> root = Open(R"(
        <Node>
          <Tile width="30" _level="7" caption.color="#ff0000">given<Node name="extra"/></Tile>
        </Node>)");
    const Ref<Tile> tile = root->Find<Tile>();

    EXPECT_EQ(tile->GetRect()->Size(), (Vector2{30, 100}));
    EXPECT_EQ(*tile->level, 7);
    EXPECT_EQ(*tile->caption->text, "given");
    EXPECT_EQ(*tile->caption->color, Color::FromHex(0xFF0000));
    EXPECT_EQ(tile->GetNode()->Child(1)->Name(), "extra");
}

TEST_F(LayoutsTest, TextFromTheOuterFileOverridesTheInnerText)
{
    Layouts::Define("Panel", "<Node><Caption name='line'>own</Caption></Node>");
    Layouts::Define("Sign", "<Node><Caption name='line' text='own'/></Node>");
    const Ref<Node> root = Open(R"(
        <Node>
          <Node layout="Panel" line.text="attribute"/>
          <Node layout="Sign">content</Node>
          <Node layout="Panel"/>
        </Node>)");
    std::vector<std::string> texts;
    for (const Node* child : root->ChildList())
        texts.push_back(*child->Child(0)->Get<Caption>()->text);
    EXPECT_THAT(texts, testing::ElementsAre("attribute", "content", "own"));
}

TEST_F(LayoutsTest, AReferenceFindsTheNearestNodeWithThatNameInItsOwnFile)
{
    const Ref<Board> board = Open<Board>(R"(
        <Board _caption="@second/caption">
          <Node repeat="2"><Tile id="_tiles" _neighbour="@caption"/><Node name="caption"/></Node>
          <Tile name="second" id="_tiles" _neighbour="@"/>
        </Board>)");

    for (const int index : {0, 1})
        EXPECT_EQ(board->tiles[index]->neighbour.Get(), board->GetNode()->Child(index)->Child(1).Get());
    EXPECT_EQ(board->tiles[2]->neighbour.Get(), board->tiles[2]->GetNode().Get());
    EXPECT_EQ(board->caption.Get(), board->tiles[2]->caption.Get());
}

TEST_F(LayoutsTest, RemoveAllKeepsListenersFromTheLayout)
{
    const Ref<Board> board = Open<Board>(R"(<Board><Bell ring="close"/></Board>)");
    const Ref<Bell> bell = board->GetNode()->Find<Bell>();
    bell->OnRing.RemoveAll();
    bell->OnRing.Invoke();
    Clone(bell)->OnRing.Invoke();
    EXPECT_EQ(board->closings, 2);
}

TEST_F(LayoutsTest, AStyleAddsAttributesComponentsAndChildren)
{
    Theme::Add(R"(<Theme>
        <Color name="testRed" value="#FF0000"/> <Color name="testAlias" value="$testRed"/>
        <Measure name="testGap" value="12"/> <Motion name="testOpen" seconds="0.25" ease="OutBack"/>
        <Style for="Caption" color="$testAlias/50"/>
        <Style name="testFrame" size="200 80">
          <Parameter name="title"/> <Parameter name="badge" value=""/>
          <with><CanvasGroup alpha="0.5"/></with>
          <Caption name="title">$title costs $$$testGap</Caption>
          <Node name="body" slot="yes" stretch="$testGap"/>
          <Node name="badge" when="$badge"/>
        </Style>
        <Style name="testWide" for="Bell" style="testFrame" title="Bell" width="400"/>
      </Theme>)");

    const Ref<Board> board = Open<Board>(R"(
        <Board>
          <Bell style="testWide" alpha="0.25" title.id="_caption"><Tile id="_tiles"/></Bell>
          <Bell style="testWide" title="Other" badge="yes"/>
        </Board>)");
    const Ref<Node> first = board->GetNode()->Child(0);
    const Ref<Node> second = board->GetNode()->Child(1);

    EXPECT_EQ(*board->caption->text, "Bell costs $12");
    EXPECT_EQ(board->caption->color->ToHex(), "#FF000080");
    EXPECT_EQ(first->Get<CanvasGroup>()->Alpha(), 0.25f);
    EXPECT_EQ(board->tiles[0]->GetNode()->Parent(), first->AtPath("body"));
    EXPECT_EQ(first->AtPath("body")->GetRect()->Size(), (Vector2{376, 56}));
    EXPECT_FALSE(first->AtPath("badge"));
    EXPECT_TRUE(second->AtPath("badge"));
    EXPECT_EQ(*second->Find<Caption>()->text, "Other costs $12");
    EXPECT_EQ(Theme::Number("testOpen"), 0.25f);
    EXPECT_EQ(Theme::Text("testOpen.ease"), "OutBack");
    EXPECT_THROW(Theme::ColorOf("testBlue"), LayoutError);
}

TEST_F(LayoutsTest, ErrorsNameTheFileLineAndField)
{
    Layouts::Define("Bell", "<Bell>\n<Node><Bell/></Node></Bell>");
    Layouts::Define("Leaky", "<Node>\n\n<Caption id='_caption'/></Node>");
    Theme::Add("<Theme><Style name='testBad' for='Tile'\n _level='x'/></Theme>");
    const std::pair<const char*, const char*> cases[] = {
        {"<Node>\n<Node>\n</Nod>", "layout:3: XML: "},
        {"<Node>\n<Buton/></Node>", "layout:2: <Buton>: there is no component with this name"},
        {"<Node>\n<LayoutGroup/></Node>", "layout:2: <LayoutGroup>: cannot be used in a layout"},
        {"<Board><Tile\n\n_level='high'/></Board>", "layout:3: _level: 'high' is not a whole number"},
        {"<Caption colour='red'/>", "layout:1: colour: <Caption> has no such attribute. Its fields are text, color"},
        {"<Board>\n<Tile layout='none'/></Board>", "layout:2: _caption: this field of Tile is not set"},
        {"<Board><Node id='_caption'/></Board>", "layout:1: _caption: this field needs a Caption"},
        {"<Board><Caption id='_caption' repeat='2'/></Board>", "_caption: another node already has this id"},
        {"<Board><Caption id='_caption[1]'/></Board>", "_caption[1]: this field is not an array"},
        {"<Board><Node layout='Leaky'/></Board>", "Leaky:3: _caption: no component of the nodes above has a field"},
        {"<Board _caption='@caption'><Tile/></Board>", "_caption: there is no node named caption"},
        {"<Node><Bell/></Node>", "Bell:1: <Bell>: the layout contains itself"},
        {"<Node><Bell layout='none' ring='open'/></Node>",
         "ring: no component of this node or those above has an operation open"},
        {"<Node size='$testHuge'/>", "size: the theme has no $testHuge"},
        {"<Node style='testBad'/>", "style: the theme has no style \"testBad\" for <Node>"},
        {"<Node>\n\n<Tile style='testBad'/></Node>", "theme:2: _level: 'x' is not a whole number (used at layout:3)"},
        {"<Node anchor='top bottom'/>", "anchor: 'top bottom' is not a side"},
        {"<Node stretch='0' size='1'/>", "size: cannot be combined with stretch"},
        {"<Node>words</Node>", "text: <Node> has no label that could show this text"},
        {"<Caption text='one'>two</Caption>", "text: this text is given twice"},
        {"<Tile title.text='x'/>", "title.text: nothing inside <Tile> is named title"},
    };
    for (const auto& [xml, message] : cases) {
        EXPECT_THAT(ErrorOf(xml), HasSubstr(message));
        EXPECT_TRUE(AllRoots().empty()) << xml;
    }
}

TEST_F(LayoutsTest, AMissingPictureIsReportedWithTheLineThatUsesIt)
{
    Open("<Node>\n<Image picture='ui/nowhere'/></Node>");
    ExpectError("layout:2: picture: The file ");
}

TEST_F(LayoutsTest, AClonesReferencesPointToItsOwnParts)
{
    const Ref<Board> board = Open<Board>(R"(
        <Board><Node name="outside"/><Tile id="_tiles" name="cell" _neighbour="@outside"/><Node/></Board>)");
    const Ref<Tile> original = board->tiles[0];
    original->caption->text = "changed";
    original->caption->SetActive(false);
    original->level = 9;
    original->GetRect()->SetPosition({5, 6});
    Node::New("added", original->GetNode());

    const Ref<Tile> copy = Clone(Clone(original));

    EXPECT_EQ(copy->GetNode()->Name(), "cell");
    EXPECT_EQ(copy->GetNode()->Index(), 4);
    EXPECT_EQ(copy->GetNode()->ChildCount(), 1);
    EXPECT_EQ(copy->GetRect()->WorldBounds(), original->GetRect()->WorldBounds());
    EXPECT_EQ(copy->caption->GetNode()->Parent(), copy->GetNode());
    EXPECT_EQ(*copy->caption->text, "changed");
    EXPECT_FALSE(copy->caption->GetNode()->IsActive());
    EXPECT_EQ(copy->neighbour.Get(), original->neighbour.Get());
    EXPECT_EQ(*copy->level, 2);
    EXPECT_EQ(board->tiles.Count(), 1);
}

TEST_F(LayoutsTest, MissingLayoutsAreNullAndWrongTypesThrow)
{
    const Template<Tile> missing = Await(Layouts::LoadAsync<Tile>("tile"));
    EXPECT_FALSE(missing);
    EXPECT_FALSE(Await(LoadScene("tile")));
    ExpectError("There is no layout tile");
    EXPECT_THROW(Instantiate(missing), std::invalid_argument);
    EXPECT_THROW(Instantiate(Layouts::Load<Board>("Tile")), LayoutError);
    EXPECT_TRUE(AllRoots().empty());
}

TEST_F(LayoutsTest, ASceneFromAFileFillsTheScreen)
{
    WriteLayout("games/Deep/Board.xml", "<Board><Tile id='_tiles'/></Board>");
    Layouts::AddFolder(_folder);

    const Ref<LoadedScene> scene = Await(LoadScene("Deep/Board"));
    const Ref<Node> root = scene->Roots().at(0);
    EXPECT_EQ(root->Get<Board>()->tilesAtWake, 1);
    EXPECT_EQ(root->Get<Canvas>()->SortingOrder(), Canvas::ScreenOrder);
    EXPECT_EQ(root->GetRect()->WorldBounds(), (Box{0, 0, 1920, 1080}));

    WriteLayout("other/Deep/Board.xml", "<Board/>");
    Layouts::Reload();
    EXPECT_THROW(Layouts::Load("Deep/Board"), LayoutError);
}

TEST_F(LayoutsTest, AChangedLayoutFileIsReloaded)
{
    WriteLayout("Caption.xml", "<Caption>old</Caption>");
    Layouts::AddFolder(_folder);
    Layouts::Define("Page", "<Node><Caption/></Node>");
    Layouts::WatchFiles();
    int changes = 0;
    Layouts::OnChanged.Add(Owner::Program(), [&changes] { ++changes; });
    EXPECT_EQ(*Instantiate(Layouts::Load("Page"))->Find<Caption>()->text, "old");
    StepSeconds(1);
    EXPECT_EQ(changes, 0);

    const auto written = std::filesystem::last_write_time(_folder / "Caption.xml");
    WriteLayout("Caption.xml", "<Caption>new</Caption>");
    std::filesystem::last_write_time(_folder / "Caption.xml", written + std::chrono::seconds(1));
    StepSeconds(1);

    EXPECT_EQ(changes, 1);
    EXPECT_EQ(*Instantiate(Layouts::Load("Page"))->Find<Caption>()->text, "new");
}

TEST_F(LayoutsTest, AllUsersOfADataAssetShareItUnlessTheyCopyIt)
{
    Layouts::Define("Fast", R"(<Tuning _speed="2"><Tuning id="_variants" _speed="3"/></Tuning>)");
    const Ref<Tuning> shared = Layouts::LoadData<Tuning>("Fast");
    const Ref<Tuned> user = Open<Tuned>(R"(<Tuned _tuning="Fast" _cell="Tile"/>)");
    EXPECT_EQ(*user->tuning, shared);
    EXPECT_EQ(*Instantiate(*user->cell)->level, 2);

    const Ref<Tuning> copy = shared->Copy();
    copy->variants[0]->speed = 4;
    EXPECT_EQ(*copy->speed, 2);
    EXPECT_EQ(*shared->variants[0]->speed, 3);
    EXPECT_THAT(ErrorOf(R"(<Tuned _tuning="Slow"/>)"), HasSubstr("_tuning: there is no layout Slow"));
}

} // namespace
} // namespace Engine
