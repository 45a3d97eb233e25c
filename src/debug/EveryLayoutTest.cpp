#include "engine/canvas/Canvas.h"
#include "engine/canvas/LineGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/layout/LayoutOrigin.h"
#include "engine/layout/Layouts.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/TimelinePlayer.h"
#include "engine/scene/Operation.h"
#include "engine/testing/EngineTest.h"
#include "engine/text/Label.h"

namespace {

// Builds every layout, but leaves its components asleep, because most of them need their screen or the player's data
// when they wake. Missing pictures and fonts are logged as errors, and these fail the test too.
class EveryLayoutTest : public EngineTest {
protected:
    EveryLayoutTest() { _shelf->Add<Canvas>(); }

    void ExpectOpens(const std::string& subject, const std::function<Template<>()>& load)
    {
        try {
            const Ref<Node> root = Instantiate(load(), _shelf);
            root->GetRect()->Size();
            LookForMotionTargets(*root);
            LookForCrookedLines(*root);
            root->Destroy();
        } catch (const std::exception& error) {
            ADD_FAILURE() << subject << ": " << error.what();
        }
        for (const std::string& error : TakeErrors())
            ADD_FAILURE() << subject << ": " << error;
    }

    // Checks that clips and timelines only refer to nodes and operations that exist. In the game, a missing one is only
    // logged when the clip or timeline plays.
    static void LookForMotionTargets(Node& root)
    {
        for (const Ref<ClipPlayer>& player : root.FindAll<ClipPlayer>(WithInactive)) {
            Node& node = *player->GetNode();
            for (const ClipState& state : player->States()) {
                ClipPose().Add(node, state.GetClip(), 0);
                for (const TimedCall& event : state.GetClip()->events)
                    EXPECT_TRUE(Operation::Find(node, event.operation)) << event.source.ToString();
            }
        }
        for (const Ref<TimelinePlayer>& player : root.FindAll<TimelinePlayer>(WithInactive))
            player->Sample();
    }

    // Checks that all labels in a row that is aligned to the bottom have the same baseline. Otherwise a large number
    // and the small words beside it would not look like one line of text.
    static void LookForCrookedLines(const Node& root)
    {
        for (const Ref<Row>& row : root.FindAll<Row>(WithInactive)) {
            std::optional<float> line;
            for (const Node* child : row->GetNode()->ChildList()) {
                const Ref<Label> label = child->Get<Label>();
                if (!label || child->GetRect()->IsFree() || row->Alignment().fraction[1] != 1)
                    continue;
                const float baseline = child->GetRect()->WorldBounds().Bottom() + label->Lines().front().baseline;
                EXPECT_NEAR(baseline, line.value_or(baseline), 1) << LayoutOrigin::Of(*child)->plan->source.ToString();
                line = baseline;
            }
        }
    }

    const Ref<Node> _shelf = Node::NewInactive();
};

TEST_F(EveryLayoutTest, Opens)
{
    for (const std::string& name : Layouts::Names())
        ExpectOpens(name, [&name] { return Layouts::Load(name); });
}

} // namespace
