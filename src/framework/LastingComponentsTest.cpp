#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/EngineTest.h"
#include "framework/DontDestroySetter.h"
#include "framework/SingletonComponent.h"

namespace {

struct Lighthouse : Orvel::SingletonComponent<Lighthouse> {};

using LastingComponentsTest = EngineTest;

TEST_F(LastingComponentsTest, ASingletonIsRecreatedOnlyAfterDestruction)
{
    const Ref<Lighthouse> byHand = Make<Lighthouse>();
    const Ref<Lighthouse> first = Lighthouse::Instance();
    EXPECT_NE(first, byHand);
    EXPECT_EQ(Lighthouse::Instance(), first);

    Destroy(first);
    EXPECT_TRUE(Lighthouse::Instance());
}

TEST_F(LastingComponentsTest, ANodeMarkedAsPermanentSurvivesItsScene)
{
    Layouts::Define("Harbour", R"(<Node><DontDestroySetter name="kept"/></Node>)");
    Await(LoadScene("Harbour"))->Unload();

    ASSERT_EQ(AllRoots().size(), 1u);
    EXPECT_EQ(AllRoots()[0]->Name(), "kept");
    EXPECT_FALSE(AllRoots()[0]->Get<Orvel::DontDestroySetter>());
}

} // namespace
