#include "ui/input/InputField.h"

#include "debug/gallery/testing/ReportingPageTest.h"
#include "engine/app/Screen.h"
#include "engine/net/RpcError.h"
#include "engine/tasks/Waits.h"
#include "framework/appbase/InputGuards.h"
#include "master/testing/FillTable.h"
#include "ui/input/InputFieldAttention.h"

namespace {

Task<bool> StoreAfterAsync(float seconds, std::shared_ptr<std::string> stored, std::string text)
{
    co_await Delay(seconds);
    *stored = std::move(text);
    co_return true;
}

class InputFieldTest : public ReportingPageTest {
protected:
    InputFieldTest()
    {
        UsePackedTables();
        StartInputGuards();
        Open("Texts");
    }

    static std::string Hint()
    {
        const Ref<InputFieldAttention> attention = FindFirst<InputFieldAttention>();
        return attention ? attention->GetNode()->Find<Label>()->Text() : "";
    }
};

TEST_F(InputFieldTest, TheHintShowsTheCharacterLimit)
{
    const int limit = CommonValueTypeExtensions::GetValue(CommonValueType::NicknameMaxLength);
    const std::tuple<const char*, std::string, std::size_t> cases[] = {
        {"nickname", fmt::format("暱稱為{}個字為止", limit), limit + 10},
        {"password", "密碼為8個字到16個字為止", 16},
        {"note", "", 50},
    };
    for (const auto& [name, hint, length] : cases) {
        Tap(Named(name));
        TypeText(std::string(50, 'a'));
        EXPECT_EQ(Hint(), hint);
        EXPECT_EQ(The<InputField>(name)->Text().size(), length);
    }
}

TEST_F(InputFieldTest, TheHintDisappearsWithItsField)
{
    const Ref<Node> root =
        Show(R"(<Node><InputField anchor="top left" width="200" _targetName="房間號碼" field.limit="4"/></Node>)");
    Step();
    root->Find<InputField>()->ActivateInputField();
    Step();
    EXPECT_EQ(Hint(), "房間號碼為4個字為止");
    const Box hint = Labelled(Hint())->GetRect()->WorldBounds();
    EXPECT_GT(hint.Left(), 0);
    EXPECT_LT(hint.Top(), root->Find<InputField>()->GetRect()->WorldBounds().Bottom());

    Destroy(root);
    Step();
    EXPECT_EQ(Hint(), "");
}

TEST_F(InputFieldTest, OnlyAnEditThatChangesSomethingIsReported)
{
    Fill(Named("nickname"), "江茉Aかな");
    EXPECT_EQ(TakeReport(), "nickname: 江茉Aかな");
    Fill(Named("nickname"), "江茉Aかな");
    EXPECT_EQ(TakeReport(), "");
    EXPECT_EQ(Hint(), "");
}

TEST_F(InputFieldTest, TextWithUnsupportedCharactersIsReverted)
{
    const Ref<InputField> field = The<InputField>("nickname");
    field->SetText("江茉");
    for (const char* refused : {"江茉😀", "江茉Łő"}) {
        Fill(field, refused);
        EXPECT_TRUE(field->HasCleanup);
        StepUntil([] { return Shows("包含不能使用的文字。"); });
        Press("OK");
        StepUntil([&] { return field->Text() == "江茉"; });
        StepSeconds(0.5f);
        EXPECT_EQ(TakeReport(), "");
    }

    Fill(field, "江茉😀");
    field->SetText("駱可"); // a list does the same when it reuses the field for another row
    StepUntil([] { return Shows("包含不能使用的文字。"); });
    Press("OK");
    StepSeconds(0.5f);
    EXPECT_EQ(field->Text(), "駱可");
    EXPECT_EQ(TakeReport(), "");

    Fill(field, "Łő"); // the fallback font has both characters
    EXPECT_FALSE(field->HasCleanup);
    EXPECT_EQ(TakeReport(), "nickname: Łő");
}

TEST_F(InputFieldTest, ARefusedTextIsReplacedByTheSavedText)
{
    const Ref<InputField> field = The<InputField>("nickname");
    std::string stored = "江茉";
    std::vector<std::string> typed;
    Completion<bool> answer;
    field->Edit([&] { return stored; },
                [&](std::string text) {
                    typed.push_back(text);
                    return (answer = Completion<bool>()).Get();
                });
    Fill(field, "江茉");
    EXPECT_TRUE(typed.empty());

    for (const bool isAccepted : {false, true}) {
        Fill(field, "駱可");
        const Task<bool> end = InputField::EndOfStoring();
        EXPECT_TRUE(end.IsRunning());
        if (isAccepted)
            stored = typed.back();
        answer.Complete(isAccepted);
        EXPECT_EQ(field->Text(), stored);
        EXPECT_EQ(end.Result(), isAccepted);
        EXPECT_TRUE(InputField::EndOfStoring().Result());
    }

    Fill(field, "月");
    Tap(field);
    TypeText("桃");
    answer.Complete(false);
    PressKey(Key::Enter);
    EXPECT_EQ(typed, (std::vector<std::string>{"駱可", "駱可", "月", "月桃"}));
    answer.Complete(true);

    Fill(field, "😀");
    const Task<bool> end = InputField::EndOfStoring();
    Press("OK");
    EXPECT_FALSE(Await(end));
    EXPECT_EQ(typed.size(), 4);
}

TEST_F(InputFieldTest, TypedTextIsSavedWhenTheFieldShowsAnotherValue)
{
    const Ref<InputField> field = The<InputField>("nickname");
    std::string typed;
    Completion<bool> answer;
    field->Edit([] { return "江茉"; }, [&](std::string text) { return typed = text, answer.Get(); });
    Tap(field);
    TypeText("桃");
    field->Edit([] { return "駱可"; }, [](std::string) { return DoneTask(false); });
    EXPECT_EQ(typed, "江茉桃");
    EXPECT_EQ(field->Text(), "駱可");
    answer.Complete(false);
    EXPECT_EQ(field->Text(), "駱可");
}

TEST_F(InputFieldTest, TheReasonForARefusedTextIsShownOnce)
{
    const Ref<InputField> field = The<InputField>("nickname");
    for (const bool isAwaited : {false, true}) {
        Completion<bool> answer;
        field->Edit([] { return "江茉"; }, [&](std::string) { return answer.Get(); });
        Fill(field, "駱可");
        const Task<bool> end = isAwaited ? InputField::EndOfStoring() : DoneTask(false);
        answer.Fail(std::make_exception_ptr(RpcError(static_cast<RpcStatus>(203), "")));
        EXPECT_EQ(field->Text(), "江茉");
        EXPECT_FALSE(end.Result());
        StepUntil([] { return Shows("包含不能使用的文字。"); });
        Press("OK");
        StepSeconds(0.5f);
        EXPECT_FALSE(Shows("包含不能使用的文字。"));
        ExpectError("203");
    }
}

TEST_F(InputFieldTest, TouchingAnotherFieldDoesNotInterruptSaving)
{
    Completion<bool> answer;
    The<InputField>("nickname")->Edit([] { return ""; }, [&](std::string) { return answer.Get(); });
    Fill(Named("nickname"), "駱可");
    Tap(Named("password"));
    PressKey(Key::Enter);
    EXPECT_TRUE(InputField::EndOfStoring().IsRunning());
}

TEST_F(InputFieldTest, ClosingTheGameSavesTypedTextButWaitsOnlyBriefly)
{
    const auto stored = std::make_shared<std::string>("江茉");
    for (const float seconds : {0.5f, 60.0f}) {
        The<InputField>("nickname")
            ->Edit([stored] { return *stored; }, std::bind_front(StoreAfterAsync, seconds, stored));
        Tap(Named("nickname"));
        TypeText("桃");
        const double start = Clock::RealTime();
        InputField::StoreBeforeShutdown();
        // In the first round, storing takes 0.5 s, so the text with the typed 桃 is stored in time. In the second
        // round, storing takes 60 s. The text with another 桃 is then not stored, and the text from the first round
        // remains.
        EXPECT_EQ(*stored, "江茉桃");
        EXPECT_LT(Clock::RealTime(), start + 1);
    }
}

TEST_F(InputFieldTest, ALockedFieldCannotBeEdited)
{
    Tap(Named("locked"));
    EXPECT_FALSE(The<TextField>("locked")->HasFocus());
    EXPECT_FALSE(Named("locked")->AtPath("editIcon")->IsActive());
}

} // namespace
