#include "framework/adv/message/ADVSelectManager.h"

#include "engine/widgets/KeyFocus.h"
#include "framework/input/BlockInputBriefly.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewSelectButton);
REGISTER_COMPONENT(ADVSelectManager);

void ADVSelectManager::Create(const std::string& param, std::function<void()> onSelect)
{
    _selectButtons.push_back(Clone<ADVViewSelectButton>(_buttonTemplate));
    _selectButtons.back()->Initialize(param, [this, onSelect] {
        const std::function<void()> picked = onSelect; // a copy, because destroying the button destroys the original
        for (const Ref<ADVViewSelectButton>& button : std::exchange(_selectButtons, {}))
            Destroy(button->GetNode());
        picked();
    });
}

Task<int> ADVSelectManager::ChooseAsync(const std::vector<std::string>& texts, const CancelToken& token)
{
    // In seconds. Many players tap twice to turn a page, and the second tap must not pick an answer.
    constexpr float UntilSecondTap = 0.4f;
    const Completion<int> choice(this, token);
    for (int index = 0; index < std::ssize(texts); ++index)
        Create(texts[index], [choice, index] { choice.Complete(index); });
    // Takes the keyboard focus from the button that turns the page. Otherwise Enter would press that button, and not an
    // answer.
    KeyFocus::Set(nullptr);
    BlockInputBrieflyAsync(UntilSecondTap).Forget();
    return choice.Get();
}

} // namespace Orvel::ADV
