#include "engine/scene/Scenes.h"
#include "engine/streams/Event.h"
#include "engine/tasks/Waits.h"
#include "engine/testing/EngineTest.h"
#include "engine/testing/Trace.h"

namespace Engine {
namespace {

using namespace Trace;
using testing::ElementsAre;

struct INamed {
    virtual ~INamed() = default;
    virtual std::string GetName() const = 0;
};

// Records each call of OnWake(), OnActive() and the like under a short name, such as "wake". Then runs the function
// that the test has put into `then` under this name.
class Probe : public Component, public INamed {
public:
    std::string GetName() const override { return GetNode()->Name(); }

    std::map<std::string, std::function<void()>> then;

private:
    void OnWake() override { Hook("wake"); }
    void OnActive() override { Hook("on"); }
    void OnStart() override { Hook("start"); }
    void OnInactive() override { Hook("off"); }
    void OnDestroy() override { Hook("end"); }

    void Hook(const std::string& hook)
    {
        Say(hook + "-" + GetName());
        if (then.contains(hook))
            then[hook]();
    }
};

class DerivedProbe : public Probe {};

class NodeTest : public EngineTest {
protected:
    static Ref<Probe> AddProbe(const char* name, Ref<Node> parent) { return Node::New(name, parent)->Add<Probe>(); }

    void Activate()
    {
        root->SetActive(true);
        Heard();
    }

    Ref<Node> root = Node::NewInactive("r");
    Ref<Probe> r = root->Add<Probe>();
    Ref<Probe> a = AddProbe("a", root);
    Ref<Probe> b = AddProbe("b", root);
    Ref<Probe> c = AddProbe("c", a->GetNode());
};

TEST_F(NodeTest, AReferenceToADestroyedObjectReadsAsNull)
{
    const Ref<INamed> named = a;
    std::unordered_map<Ref<Probe>, int> map{{a, 1}};
    Destroy(a);
    Step();
    for (int round = 0; round < 10; ++round)
        EXPECT_NE(AddProbe("successor", root), a);

    EXPECT_TRUE(!a && a == nullptr && !named && !c);
    EXPECT_EQ(map[a], 1);
    EXPECT_NE(a, Ref<Probe>());
    EXPECT_THAT([this] { a->GetName(); },
                testing::ThrowsMessage<DestroyedError>(testing::EndsWith("Probe is destroyed")));
}

TEST_F(NodeTest, ParentsWakeFirstAndChildrenEndFirst)
{
    EXPECT_EQ(Heard(), "");
    root->SetActive(true);
    EXPECT_EQ(Heard(), "wake-r wake-a wake-c wake-b on-r on-a on-c on-b");
    Step(2);
    EXPECT_EQ(Heard(), "start-r start-a start-b start-c");
    root->SetActive(false);
    EXPECT_EQ(Heard(), "off-c off-a off-b off-r");
    root->SetActive(true);
    EXPECT_EQ(Heard(), "on-r on-a on-c on-b");
    Destroy(root);
    EXPECT_EQ(Heard(), "off-c off-a off-b off-r end-c end-a end-b end-r");
}

TEST_F(NodeTest, ADisabledComponentWakesButIsNotActive)
{
    Destroy(a);
    EXPECT_EQ(Heard(), ""); // OnDestroy() was not called, because `a` had never been active
    b->SetEnabled(false);
    b->GetNode()->SetActive(false);
    b->GetNode()->ActivateWithParents();
    EXPECT_EQ(Heard(), "wake-r wake-b on-r");
    b->SetEnabled(true);
    b->RemoveFromNode();
    EXPECT_EQ(Heard(), "on-b off-b end-b");
    EXPECT_TRUE(!b && root->AtPath("b"));
}

TEST_F(NodeTest, OnWakeMayAddAndDestroyNodes)
{
    r->then["wake"] = [this] {
        Destroy(a);
        b->SetActive(false);
        AddProbe("d", root);
    };
    root->SetActive(true);
    EXPECT_EQ(Heard(), "wake-r wake-d on-d on-r");
}

TEST_F(NodeTest, OnDestroyMayUseAndDestroyOtherNodes)
{
    Activate();
    r->then["end"] = [this] { EXPECT_TRUE(a && b && c); };
    b->then["end"] = [this] { Destroy(root); };
    c->then["off"] = [this] { Destroy(a); };
    a->then["end"] = [this] { AddProbe("late", root); };
    Destroy(root);
    EXPECT_EQ(Heard(), "off-c off-a off-b off-r end-c end-a end-b end-r");
    EXPECT_TRUE(AllRoots().empty());
}

TEST_F(NodeTest, OnInactiveMayDestroyAParentNode)
{
    Activate();
    c->then["off"] = [this] { Destroy(root); };
    Destroy(c);
    EXPECT_EQ(Heard(), "off-c off-a off-b off-r end-c end-a end-b end-r");
}

TEST_F(NodeTest, ANodeCannotMoveIntoItsOwnBranchOrWhileBeingDestroyed)
{
    Activate();
    EXPECT_THROW(a->GetNode()->SetParent(c->GetNode()), std::logic_error);
    r->then["end"] = [this] { a->GetNode()->SetParent(nullptr); };
    Destroy(root);
    EXPECT_FALSE(a);
    ExpectError("being destroyed");
}

TEST_F(NodeTest, AMovedNodeIsActiveOnlyBelowAnActiveParent)
{
    const Ref<Node> stage = Node::New();
    b->GetNode()->SetParent(stage);
    EXPECT_EQ(Heard(), "wake-b on-b");
    b->GetNode()->SetParent(root);
    EXPECT_EQ(Heard(), "off-b");
    b->GetNode()->MoveFirst();
    EXPECT_THAT(root->Children(), ElementsAre(b->GetNode(), a->GetNode()));
}

TEST_F(NodeTest, FindAllReturnsComponentsInDocumentOrder)
{
    Activate();
    const Ref<Probe> derived = Node::New("d", root)->Add<DerivedProbe>();
    a->SetActive(false);
    EXPECT_THAT(root->FindAll<Probe>(), ElementsAre(r, b, derived));
    EXPECT_THAT(root->FindAll<Probe>(WithInactive), ElementsAre(r, a, c, b, derived));
    EXPECT_EQ(FindFirst<DerivedProbe>()->GetName(), "d");
    EXPECT_EQ(root->AtPath("a/c")->Get<INamed>()->GetName(), "c");
    EXPECT_FALSE(derived->GetNode()->GetExact<Probe>());
    EXPECT_FALSE(root->AtPath("a/b"));
}

TEST_F(NodeTest, AnEventHandlerMayDestroyItsOwner)
{
    Event<> click;
    click.Add(a.Get(), [this, text = std::string(50, 's')] {
        Destroy(a);
        Say("still", std::ssize(text));
    });
    click.Add(c.Get(), [] { Say("never"); });
    click.Add(b.Get(), [] { Say("others"); });
    click.Invoke();
    EXPECT_EQ(Heard(), "still50 others");
}

class Lingering : public Component {
public:
    ~Lingering() override { Say("freed"); }

    Task<> Run()
    {
        co_await ToTheEnd(Delay(0.1f));
        Say(GetNode() ? "alive" : "gone");
    }
};

TEST_F(NodeTest, ADestroyedComponentIsFreedAfterItsLastCoroutine)
{
    const auto lingering = Make<Lingering>();
    lingering->Run().Forget();
    Destroy(lingering);
    Step(5);
    EXPECT_EQ(Heard(), "");
    Step();
    EXPECT_EQ(Heard(), "gone freed");
}

TEST_F(NodeTest, UnloadingOneCopyOfASceneKeepsTheOther)
{
    const auto older = LoadedScene::New("Home");
    const auto newer = LoadedScene::New("Home");
    older->Adopt(root);
    newer->Adopt(b->GetNode());
    c->GetNode()->SetParent(nullptr);
    EXPECT_EQ(SceneOf(c->GetNode()), older);
    KeepForever(a->GetNode());

    UnloadScene(SceneOf(root));
    EXPECT_TRUE(!root && !c && !older);
    EXPECT_TRUE(a && b);
    EXPECT_THAT(LoadedScene::All(), ElementsAre(Ref(&LoadedScene::Forever()), newer));
}

} // namespace
} // namespace Engine
