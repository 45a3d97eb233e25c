#include "engine/canvas/Canvas.h"
#include "engine/layout/Layouts.h"
#include "engine/testing/EngineTest.h"

namespace {

// Builds without waking anything, for most parts need their screen or the player's data for that.
// Missing pictures and fonts are logged, which fails the test too.
class EveryLayoutTest : public EngineTest {
protected:
    EveryLayoutTest() { _shelf->Add<Canvas>(); }

    void ExpectOpens(const std::string& subject, const std::function<Template<>()>& load)
    {
        try {
            const Ref<Node> root = Instantiate(load(), _shelf);
            root->GetRect()->Size();
            root->Destroy();
        } catch (const std::exception& error) {
            ADD_FAILURE() << subject << ": " << error.what();
        }
        for (const std::string& error : TakeErrors())
            ADD_FAILURE() << subject << ": " << error;
    }

    const Ref<Node> _shelf = Node::NewInactive();
};

TEST_F(EveryLayoutTest, Opens)
{
    for (const std::string& name : Layouts::Names())
        ExpectOpens(name, [&name] { return Layouts::Load(name); });
}

} // namespace
