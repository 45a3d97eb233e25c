#include "engine/widgets/TextField.h"

#include "engine/input/Input.h"
#include "engine/input/RawInput.h"
#include "engine/testing/WidgetTest.h"
#include "engine/text/Label.h"

namespace {

class TextFieldTest : public WidgetTest {
protected:
    TextFieldTest()
    {
        Show(R"(<Node>
              <TextField name="name" size="600 90" pos="0 200" limit="5"><Text id="label"/></TextField>
              <TextField name="pin" size="600 90" characters="digits" secret="yes"><Text id="label"/></TextField>
            </Node>)");
        _name = Named("name")->Get<TextField>();
        _pin = Named("pin")->Get<TextField>();
        for (const Ref<TextField>& field : {_name, _pin}) {
            field->OnFocus.Add(field.Get(), [this] { _heard += "focus "; });
            field->OnSubmit.Add(field.Get(), [this] { _heard += "submit "; });
            field->OnEndEdit.Add(field.Get(), [this](const std::string& text) { _heard += "end(" + text + ") "; });
        }
    }

    Ref<TextField> _name;
    Ref<TextField> _pin;
    std::string _heard;
};

} // namespace

TEST_F(TextFieldTest, AcceptsNoMoreCharactersThanItsLimit)
{
    Tap(_name);
    TypeText("夜里見abcd");
    EXPECT_EQ(_name->Text(), "夜里見ab");

    for (const KeyStroke stroke :
         {KeyStroke{Key::Backspace}, {Key::Home}, {Key::Right}, {.key = Key::Right, .shift = true}})
        PressKey(stroke);
    TypeText("＿<");
    EXPECT_EQ(_name->Text(), "夜＿<見a");
}

TEST_F(TextFieldTest, APinFieldAcceptsOnlyDigitsAndHidesThem)
{
    Fill(_pin, "1a2");
    EXPECT_EQ(_pin->Text(), "12");
    EXPECT_EQ(_pin->GetLabel()->Text(), "●●");
}

TEST_F(TextFieldTest, TextTypedJustBeforeEnterEscapeOrTabIsKept)
{
    for (const Key last : {Key::Enter, Key::Escape, Key::Tab}) {
        _pin->SetText("");
        Tap(_pin);
        TypeText("26");
        RawInput::TextTyped("05");
        PressKey(last);
        EXPECT_EQ(_pin->Text(), "2605");
    }
    EXPECT_EQ(_heard, "focus submit end(2605) focus end(2605) focus end(2605) focus ");
}

TEST_F(TextFieldTest, TextTypedRightAfterTabEntersTheNextField)
{
    Tap(_name);
    RawInput::TextTyped("ab");
    RawInput::KeyDown({Key::Tab});
    RawInput::TextTyped("12");
    RawInput::KeyDown({Key::Backspace});
    RawInput::KeyDown({Key::Enter});
    Step();
    EXPECT_EQ(_name->Text(), "ab");
    EXPECT_EQ(_pin->Text(), "1");
    EXPECT_FALSE(_pin->HasFocus());
}

TEST_F(TextFieldTest, TextAndKeysWithinOneFrameApplyInOrder)
{
    Tap(_name);
    RawInput::TextTyped("ax");
    RawInput::KeyDown({Key::Backspace});
    RawInput::TextTyped("bd");
    RawInput::KeyDown({Key::Left});
    RawInput::TextTyped("c");
    Step();
    EXPECT_EQ(_name->Text(), "abcd");
}

TEST_F(TextFieldTest, TextTypedRightAfterATapEntersThatField)
{
    const auto tapAtOnce = [](Ref<TextField> field) {
        RawInput::FingerDown(0, CenterOf(field));
        RawInput::FingerUp(0, CenterOf(field));
    };
    Tap(_name);
    RawInput::TextTyped("ac");
    RawInput::KeyDown({Key::Left});
    RawInput::TextTyped("b");
    RawInput::KeyDown({Key::Enter});
    tapAtOnce(_pin);
    RawInput::TextTyped("1");
    Step(3);
    EXPECT_EQ(_name->Text(), "abc");
    EXPECT_EQ(_pin->Text(), "1");
    EXPECT_EQ(_heard, "focus submit end(abc) focus ");

    Tap(_name);
    tapAtOnce(_pin);
    RawInput::TextTyped("2");
    Step(2);
    EXPECT_EQ(_name->Text(), "abc");
    EXPECT_EQ(_pin->Text(), "12");
}

TEST_F(TextFieldTest, EachEditReportsItsEndOnlyOnce)
{
    Fill(_name, "a");
    Tap(_name);
    Tap(_pin);
    TapAt({1, 1});
    EXPECT_EQ(_heard, "focus submit end(a) focus end(a) focus end() ");

    _heard.clear();
    Tap(_name);
    RawInput::KeyDown({Key::Escape});
    Step();
    EXPECT_FALSE(Input::KeyPressed(Key::Escape))
        << "the field must use up the Escape key, or the same press would also close the popup";

    Tap(_name);
    _name->SetActive(false);
    Step();
    EXPECT_EQ(_heard, "focus end(a) focus ");
    EXPECT_FALSE(RawInput::TypingArea());
}

TEST_F(TextFieldTest, ScrollingTheSurroundingListDoesNotFocusAField)
{
    Show(R"(<ScrollView size="600 400">
              <Node id="viewport"><Node id="content" anchor="top" size="0 2400">
                <TextField name="scrolled" anchor="top" pos="0 -150" size="0 90" text="abcdef"><Text id="label"/></TextField>
              </Node></Node>
            </ScrollView>)");
    const auto field = Named("scrolled")->Get<TextField>();
    Drag(CenterOf(field), {0, 30});
    EXPECT_FALSE(field->HasFocus());
    Tap(field);
    EXPECT_TRUE(field->HasFocus());

    // During an edit, a sideways drag selects text, and typing replaces the selection.
    Drag(CenterOf(field), {-300, 0});
    TypeText("x");
    EXPECT_EQ(field->Text(), "x");
}

TEST_F(TextFieldTest, ATapThatMovesSlightlyFocusesTheField)
{
    Drag(CenterOf(_name), {0, 20});
    EXPECT_TRUE(_name->HasFocus());
    Drag(CenterOf(_pin), {0, 200});
    EXPECT_FALSE(_pin->HasFocus());
}

TEST_F(TextFieldTest, TextBeingComposedIsShownButNotYetStored)
{
    _name->SetText("燈");
    _name->FocusAndSelectAll();
    Step();
    RawInput::TextComposing({"ㄧㄝ"});
    PressKey(Key::Enter);
    EXPECT_EQ(_name->GetLabel()->Text(), "ㄧㄝ");
    EXPECT_EQ(_name->Text(), "燈");
    TypeText("夜");
    EXPECT_EQ(_name->GetLabel()->Text(), "夜");
}

TEST_F(TextFieldTest, BackspaceDeletesTheIntendedCharacterWhileComposing)
{
    Tap(_name);
    TypeText("夜李");
    RawInput::KeyDown({Key::Backspace});
    RawInput::TextComposing({"里"});
    Step();
    EXPECT_EQ(_name->GetLabel()->Text(), "夜里");

    // The input method reports this key before it sends the word 里. But the player has pressed the key after the word,
    // so the key deletes 里.
    RawInput::KeyDown({Key::Backspace});
    RawInput::TextTyped("里");
    RawInput::TextComposing({"禮"});
    Step();
    EXPECT_EQ(_name->Text(), "夜");

    RawInput::KeyDown({Key::Backspace});
    // Some input methods end the composing before they send the finished word. The player has pressed Backspace after
    // the word 禮, so the key must wait until 禮 arrives, and then delete it.
    RawInput::TextComposing({});
    RawInput::TextTyped("禮");
    Step();
    EXPECT_EQ(_name->Text(), "夜");

    RawInput::TextComposing({"見"});
    Step();
    // 夜 is in the text, and 見 is still being composed. The input method has already deleted 見 when this Backspace is
    // pressed, but reports that only afterwards. So the Backspace deletes 夜.
    RawInput::KeyDown({Key::Backspace});
    RawInput::TextComposing({});
    RawInput::TextComposing({"里"});
    Step();
    EXPECT_EQ(_name->Text(), "");
}

TEST_F(TextFieldTest, AComposedWordIsKeptWhenTheEditEnds)
{
    Tap(_name);
    RawInput::TextComposing({"夜里"});
    Tap(_pin);
    EXPECT_EQ(_heard, "focus end(夜里) focus ");

    // The input method learns a moment later that the edit has ended. What it reports until then is ignored.
    TapAt({1, 1});
    RawInput::TextComposing({"夜里見"});
    Tap(_pin);
    EXPECT_EQ(_pin->GetLabel()->Text(), "");

    Tap(_name);
    RawInput::TextComposing({"見"});
    RawInput::FingerDown(0, CenterOf(_pin));
    RawInput::TextComposing({});
    RawInput::TextTyped("見");
    Step(2);
    EXPECT_EQ(_name->Text(), "夜里見");
}

TEST_F(TextFieldTest, AWordComposedRightAfterTabEntersTheNextField)
{
    Show(R"(<Node>
              <TextField name="team" size="600 90" pos="0 -200"><Text id="label"/></TextField>
              <TextField name="note" size="600 90" pos="0 -300"><Text id="label"/></TextField>
            </Node>)");
    const auto team = Named("team")->Get<TextField>();
    const auto note = Named("note")->Get<TextField>();
    Tap(team);
    RawInput::KeyDown({Key::Tab});
    RawInput::TextComposing({"夜"});
    Step();
    EXPECT_EQ(team->Text(), "");
    EXPECT_EQ(note->GetLabel()->Text(), "夜");
    TypeText("夜");
    EXPECT_EQ(note->Text(), "夜");
}

TEST_F(TextFieldTest, AComposedWordArrivingAfterEnterIsKept)
{
    for (const KeyStroke key : {KeyStroke{Key::Enter}, {Key::Escape}, {Key::Tab}, {.key = Key::Tab, .shift = true}}) {
        _name->SetText("");
        Tap(_name);
        RawInput::KeyDown(key);
        RawInput::TextComposing({"夜"});
        Step();
        EXPECT_EQ(_name->Text(), "夜");
        EXPECT_EQ(_pin->GetLabel()->Text(), "");
    }
}

TEST_F(TextFieldTest, AComposedWordIsNeverInsertedTwice)
{
    const auto leaveWhileComposing = [this](std::string word) {
        Tap(_name);
        RawInput::TextComposing({std::move(word)});
        Tap(_pin);
        StepSeconds(1);
        _name->SetText("");
        Tap(_name);
    };
    leaveWhileComposing("夜里ㄐ");
    RawInput::TextComposing({});
    for (const char* piece : {"夜里", "ㄐ", "見"}) // the abandoned word in two pieces, then a new word
        RawInput::TextTyped(piece);
    Step();
    EXPECT_EQ(_name->Text(), "見");

    leaveWhileComposing("夜里");
    RawInput::TextComposing({"夜"});
    TypeText("夜里");
    EXPECT_EQ(_name->Text(), "夜里") << "a word that is composed again must be inserted";

    leaveWhileComposing("夜里");
    StepSeconds(1);
    TypeText("夜里");
    EXPECT_EQ(_name->Text(), "夜里") << "a word that arrives later, such as one chosen from a list, must be inserted";

    leaveWhileComposing("ye");
    TypeText("y");
    EXPECT_EQ(_name->Text(), "y") << "a letter that is typed without an input method must be inserted";
}

TEST_F(TextFieldTest, APinFieldUsesNoInputMethod)
{
    using enum RawInput::TypingBy;
    Tap(_name);
    EXPECT_TRUE(RawInput::IsTypedBy(InputMethod));
    Tap(_pin);
    EXPECT_TRUE(RawInput::IsTypedBy(PlainKeys));
    Tap(_name);
    RawInput::TextComposing({"ㄓ"});
    Step();
    EXPECT_EQ(_name->GetLabel()->Text(), "ㄓ");
}

TEST_F(TextFieldTest, AnOnChangedListenerMayDestroyTheField)
{
    _name->OnChanged.Add(_pin.Get(), [this] { _name->GetNode()->Destroy(); });
    _name->OnEndEdit.Add(_pin.Get(), [this] { _heard += "too late"; });
    Tap(_name);
    RawInput::TextComposing({"夜里"});
    Tap(_pin);
    EXPECT_EQ(_heard, "focus focus ");
}
