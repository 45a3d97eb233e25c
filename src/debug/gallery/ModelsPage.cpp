#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"
#include "engine/layout/Clone.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "features/navigator/Live2DCharacter.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"

namespace {

// The gallery page for the characters' animated models. It shows three models at a time. They look at a finger that
// touches the area around them.
class ModelsPage : public Component {
    void OnStart() override
    {
        _nextButton->OnClick.Add(this, [this] { Show(_first + _characters.size(), _wearsCostume); });
        _clothesButton->OnClick.Add(this, [this] { Show(_first, !_wearsCostume); });
        _talkButton->OnClick.Add(this, [this] {
            for (const auto& character : _characters)
                character->Talk(Live2DUIChatCategory::MenuCommon);
        });
        Show(0, false);
    }

    void Update() override
    {
        constexpr Vector2 Face{0.5f, 0.76f};
        const bool isLookedAt = Pointer::IsDown() && _stage->ContainsScreenPoint(Pointer::Position());
        for (const auto& controller : Controllers()) {
            const Box display = controller->CrossFader()->CharaDisplay()->GetRect()->WorldBounds();
            const Vector2 direction = (display.FractionOf(Pointer::Position()) - Face) * 3;
            controller->Model()->Actor().LookAt(isLookedAt ? std::optional(direction) : std::nullopt);
        }
    }

    void Show(std::size_t first, bool wearsCostume)
    {
        _first = first;
        _wearsCostume = wearsCostume;
        const auto& people = CharacterMaster::GetList();
        for (std::size_t index = 0; index < _characters.size() && !people.empty(); ++index)
            ShowAsync(_characters[index], people[(first + index) % people.size()]).Forget();
    }

    Task<> ShowAsync(Ref<Live2DCharacter> character, const CharacterMaster* person)
    {
        const auto cards = CardMaster::Where([person](const CardMaster* card) { return card->Character() == person; });
        character->RemoveAsync(0).Forget();
        co_await character->ShowAsync(person, _wearsCostume && !cards.empty() ? cards.back()->Id : 0, 0.2f);
        if (!character->IsLoaded() || std::exchange(_hasButtons, true))
            co_return;
        for (const std::string& motion : character->Controller()->GetAllMotions(false, false))
            AddButton(motion, [motion](auto controller) { controller->PlayAnimation(motion, true); });
        for (const std::string& mood : character->Controller()->Expressions())
            AddButton(mood, [mood](auto controller) { controller->PlayExpression(mood); });
    }

    void AddButton(const std::string& text, std::function<void(Ref<Live2DCharacterController>)> action)
    {
        const Ref<Button> button = Clone(Ref<Button>(_buttonTemplate));
        button->SetActive(true);
        button->GetNode()->Find<Label>()->SetText(text);
        button->OnClick.Add(this, [this, action] { std::ranges::for_each(Controllers(), action); });
    }

    std::vector<Ref<Live2DCharacterController>> Controllers() const
    {
        std::vector<Ref<Live2DCharacterController>> controllers;
        for (const auto& character : _characters) {
            if (character->IsLoaded())
                controllers.push_back(character->Controller());
        }
        return controllers;
    }

    Wired<Rect> _stage{this, "_stage"};
    Wired<Live2DCharacter[]> _characters{this, "_characters"};
    Wired<Button> _nextButton{this, "_nextButton"};
    Wired<Button> _clothesButton{this, "_clothesButton"};
    Wired<Button> _talkButton{this, "_talkButton"};
    Wired<Button> _buttonTemplate{this, "_buttonTemplate"};
    std::size_t _first = 0;
    bool _wearsCostume = false;
    bool _hasButtons = false;
};

} // namespace

REGISTER_COMPONENT(ModelsPage);
