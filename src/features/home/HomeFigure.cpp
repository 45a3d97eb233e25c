#include "features/home/HomeFigure.h"

#include "assets/caches/TextureCache.h"
#include "assets/sound/SoundExtensions.h"
#include "master/characters/AppearanceMasters.h"
#include "ui/text/RichTextExtensions.h"

REGISTER_COMPONENT(HomeFigure);

namespace {

constexpr float SecondsPerCharacter = 0.045f;
constexpr float MoodSeconds = 2.5f;

// Lines take turns, the newest first. It counts across visits, so that each begins with another greeting.
std::size_t linesSpoken = 0;

std::vector<const Live2DUIChatMaster*> MenuLinesOf(const CharacterMaster* character)
{
    return Live2DUIChatMaster::Where([character](const Live2DUIChatMaster* line) {
        return line->CharacterPrimaryKey == character->Id && line->ClothId == 0 && line->IsValidTerm()
               && std::ranges::count(line->Categories, Live2DUIChatCategory::MenuCommon) > 0;
    });
}

} // namespace

void HomeFigure::Show(const CharacterMaster* character)
{
    _entering.Cancel();
    _entering = EnterAsync(character);
    _entering.Forget();
}

void HomeFigure::OnWake()
{
    SoundExtensions::AddSE(_button->OnClick, OutgameSE::Select).Add(this, [this] {
        Replay("Hop");
        Talk();
    });
    _clips->Play("Breathe");
}

// A line names one of the many expressions of a moving model; the pictures have three.
HomeFigure::Mood HomeFigure::MoodOf(const Live2DUIChatMaster& line)
{
    for (const char* expression : {"E_joy", "E_happy", "E_wink", "E_fired", "E_wow", "E_sing"}) {
        if (line.Motion.ends_with(expression))
            return Joy;
    }
    return line.Motion.ends_with("E_sad") ? Sad : Normal;
}

Task<> HomeFigure::EnterAsync(const CharacterMaster* character)
{
    std::vector<Task<std::shared_ptr<Texture>>> loads;
    for (const char* mood : {"normal", "joy", "sad"}) {
        loads.push_back(TextureCache::Instance().GetOrLoadAsync(character->HalfFigurePath(mood)));
    }
    _faces = co_await WhenAll(std::move(loads));

    _lines = MenuLinesOf(character);
    _characterName->SetText(character->FirstName);
    _namePlate->Get<Graphic>()->SetColor(ParseColor(character->ColorCode).value_or(Color()));
    _button->SetInteractable(true);
    ShowMood(Normal);
    Replay("Enter");
    Talk();
}

void HomeFigure::Talk()
{
    _talking.Cancel();
    _bubble->SetActive(!_lines.empty());
    if (_lines.empty())
        return;
    _talking = SayAsync(_lines[_lines.size() - 1 - linesSpoken++ % _lines.size()]);
    _talking.Forget();
}

Task<> HomeFigure::SayAsync(const Live2DUIChatMaster* line)
{
    _message->SetText(line->Message);
    ShowMood(MoodOf(*line));
    Replay("Speak");
    co_await RichTextExtensions::PlaySimpleShowWithIntervalTimeAsync(_message, SecondsPerCharacter);
    co_await Delay(MoodSeconds);
    ShowMood(Normal);
}

void HomeFigure::ShowMood(Mood mood)
{
    const std::shared_ptr<Texture>& face = _faces[mood] ? _faces[mood] : _faces[Normal];
    _image->SetPicture(face ? Picture::From(face) : nullptr);
    _image->GetNode()->SetActive(true);
}

void HomeFigure::Replay(std::string_view clip)
{
    _clips->Stop(clip);
    _clips->Play(clip);
}
