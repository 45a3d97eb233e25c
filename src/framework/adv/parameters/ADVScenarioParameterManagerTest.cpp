#include "framework/adv/parameters/ADVScenarioParameterManager.h"
#include "engine/testing/EngineTest.h"
#include "framework/adv/parameters/ADVInGameParameterManager.h"

namespace Orvel::ADV {

namespace {

class ADVScenarioParameterManagerTest : public EngineTest {
protected:
    using Manager = ADVScenarioParameterManager;

    void Set(const std::string& formula) { _manager.Evaluate(Manager::AssignFormula::Parse(formula).value()); }
    bool Holds(const std::string& formula) const { return _manager.Evaluate(Manager::CondFormula::Parse(formula)); }

    Manager _manager;
};

TEST_F(ADVScenarioParameterManagerTest, TheLastOperatorSeparatesNameAndValueInAnAssignment)
{
    for (const char* formula : {"a=007", "b=a", "b+3", "b-12", "c=\"Ann\"", "a+=1"})
        Set(formula);
    EXPECT_EQ(_manager.ReplaceWithParameter("［a］ ［b］ ［c］［c］ ［a+］ ［d］"), "007 -2 AnnAnn 1 ［d］");
    EXPECT_EQ(Manager::AssignFormula::Parse("x=-1")->ParamName, "x=");
    for (const char* formula : {"", "abc", "=12", "ab="})
        EXPECT_FALSE(Manager::AssignFormula::Parse(formula)) << formula;
}

TEST_F(ADVScenarioParameterManagerTest, EqualsComparesTextsAndLessOrGreaterComparesNumbers)
{
    Set("a=10");
    for (const char* formula : {"a=10", "a=\"10\"", "a!=010", "a>9", "9<a", "a>=10", "a<=10"})
        EXPECT_TRUE(Holds(formula)) << formula;
    for (const char* formula : {"a=010", "a>10", "a<10", "a>=11", "a<=9", "a==10", "a=>3", "a=", "a"})
        EXPECT_FALSE(Holds(formula)) << formula;
}

TEST_F(ADVScenarioParameterManagerTest, ANonNumericValueCountsAsZero)
{
    Set("new+2");
    ExpectError("パラメーターが見つかりません：new");
    EXPECT_EQ(_manager.GetParameter("new"), "2");
    EXPECT_TRUE(Holds("\"abc\"<1"));
    ExpectError("abc");
}

TEST_F(ADVScenarioParameterManagerTest, ExpressionsCanCallCustomFunctions)
{
    struct Joiner : IFunctionResolver {
        ParameterFunction Eval(const std::string&) override
        {
            return [](const std::vector<std::string>& arguments) { return arguments.at(0) + arguments.at(1); };
        }
    };
    Set("a=join(1,2)");
    ExpectError("解決出来ない関数名：join");
    Manager::FunctionResolver = std::make_shared<Joiner>();
    EXPECT_TRUE(Holds("join(1,,\"x\")=\"1x\""));
    Set("a=join(1)");
    EXPECT_EQ(TakeErrors().size(), 2u);
    EXPECT_FALSE(_manager.GetParameter("a"));
}

TEST(ADVInGameParameterManagerTest, AReplacedTextIsNotSearchedForPlaceholdersAgain)
{
    EXPECT_EQ(ADVInGameParameterManager({}).ConvertText("【a】"), "【a】");
    const ADVInGameParameterManager manager([](const std::string& name) { return name == "a" ? "【a】!" : ""; });
    EXPECT_EQ(manager.ConvertText("】【a】【b】【"), "】【a】!【");
}

} // namespace

} // namespace Orvel::ADV
