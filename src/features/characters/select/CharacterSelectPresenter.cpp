#include "features/characters/select/CharacterSelectPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "engine/canvas/LineGroup.h"
#include "engine/canvas/Rect.h"
#include "features/characters/CharacterBackgroundView.h"
#include "features/characters/Members.h"
#include "features/characters/select/CharacterNameView.h"
#include "features/characters/select/UnitListView.h"
#include "features/characters/top/CharacterTopPresenter.h"
#include "features/navigator/Live2DCharacter.h"
#include "framework/appbase/InSceneLoading.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/cards/CardMaster.h"
#include "shared/helpers/Collections.h"
#include "ui/buttons/HoldButton.h"

class CharacterSelectDebugStarter : public DebugStarterBase<CharacterSelectPresenter> {
    Task<> InitializeAsync(Ref<CharacterSelectPresenter> screen) override { return screen->InitializeAsync(_context); }

    std::shared_ptr<CharacterSelectPresenter::Context> _context = std::make_shared<CharacterSelectPresenter::Context>();
};

REGISTER_COMPONENT(CharacterSelectPresenter, StandardSceneBase);
REGISTER_COMPONENT(CharacterSelectDebugStarter);

namespace {

constexpr float MemberFadeSeconds = 0.2f;

const SceneLink characterSelectLink("CharacterSelect",
                                    [](const LinkItems&) { return CharacterSelectPresenter::With({}); });

const UnitMaster* UnitOfTab(int imageIndex)
{
    for (const UnitMaster* unit : UnitMaster::GetList()) {
        const auto belongs = [unit](const CardMaster* card) { return card->Character()->UnitPrimaryKey == unit->Id; };
        if (unit->ImageIndex() == imageIndex && std::ranges::any_of(CardMaster::GetList(), belongs))
            return unit;
    }
    throw std::runtime_error(fmt::format("No unit with the image index {} has cards", imageIndex));
}

} // namespace

Orvel::Scene::ModuleInitializer CharacterSelectPresenter::With(Context context)
{
    return SceneLink::With<CharacterSelectPresenter>(
        [shared = std::make_shared<Context>(context)](auto screen) { return screen->InitializeAsync(shared); });
}

Task<> CharacterSelectPresenter::InitializeAsync(std::shared_ptr<Context> context)
{
    _titleHeaderModule->UpdateData(CommonTextType::Character, CommonTextType::CharacterSelect);
    _unitListView->SetNewBadges();
    _unitListView->HideEmptyTabs();
    _unitListView->Select(context->ImageIndex);
    _unitListView->OnUnitSelectChanged().Subscribe(this, [this, context](int imageIndex) {
        context->ImageIndex = imageIndex;
        ShowUnitAsync(imageIndex).Forget();
    });
    return {};
}

Task<> CharacterSelectPresenter::ShowUnitAsync(int imageIndex)
{
    const auto block = InputBlockController::BlockWithUsing();
    const auto loading = InSceneLoading::ShowWithUsing();
    const UnitMaster* unit = UnitOfTab(imageIndex);
    _backgroundView->SetData(unit);

    std::vector<Task<>> leaving;
    leaving.push_back(RemoveModelsAsync());
    for (const Ref<CharacterNameView>& plate : _nameViews)
        leaving.push_back(plate->HideAsync(MemberFadeSeconds));
    co_await WhenAll(std::move(leaving));

    auto members = Members::Of(unit);
    std::ranges::sort(members, {}, &CharacterMaster::Id);
    members.resize(std::min(members.size(), _characters.size()));
    for (std::size_t slot = 0; slot < _characters.size(); ++slot) {
        _characters[slot]->SetActive(slot < members.size());
        _characters[slot]->GetNode()->MoveLast();
        _nameViews[slot]->GetNode()->Parent()->SetActive(slot < members.size());
    }

    const auto forAll = [&](auto step) {
        std::vector<Task<>> steps;
        for (std::size_t slot = 0; slot < members.size(); ++slot)
            steps.push_back((this->*step)(slot, members[slot]));
        return WhenAll(std::move(steps));
    };
    co_await forAll(&CharacterSelectPresenter::CreateModelAsync);
    _horizontalLayoutGroup->SetEnabled(true);
    co_await forAll(&CharacterSelectPresenter::RevealAsync);
    // A tapped member becomes the last child of the row, so that they are drawn in front of the others. An enabled
    // layout group would then also move them to the end of the row, so the group is disabled here. Position() is called
    // first, because it makes the group arrange its children.
    std::ignore = _characters[0]->GetRect()->Position();
    _horizontalLayoutGroup->SetEnabled(false);
}

Task<> CharacterSelectPresenter::RemoveModelsAsync()
{
    std::vector<Task<>> removals;
    for (const Ref<Live2DCharacter>& character : _characters)
        removals.push_back(character->RemoveAsync(MemberFadeSeconds));
    co_await WhenAll(std::move(removals));
}

Task<> CharacterSelectPresenter::CreateModelAsync(std::size_t slot, const CharacterMaster* member)
{
    const Ref<Live2DCharacter> character = _characters[slot];
    const auto model = co_await character->CreateAsync(member, Members::ClothIdOf(member));
    if (!model)
        co_return;
    const Ref<HoldButton> button = model->GetComponentInDisplay<HoldButton>();
    button->SetActive(true);
    button->OnClick.Add(this, [character] {
        character->Talk(Live2DUIChatCategory::MenuCommon);
        character->GetNode()->MoveLast();
    });
    button->OnHold().Subscribe(this, [this, member] { OpenTopAsync(member).Forget(); });
}

// Shows the member's model and name plate. The name plate is set up even when the model could not be loaded, because a
// tap on the plate opens the member's screen.
Task<> CharacterSelectPresenter::RevealAsync(std::size_t slot, const CharacterMaster* member)
{
    if (const auto model = _characters[slot]->Controller()) {
        model->ShowAsync(MemberFadeSeconds).Forget();
        auto motions = model->GetAllMotions(false, false);
        std::erase(motions, "default");
        if (!motions.empty())
            model->PlayAnimation(Orvel::Extensions::RandomOrDefault(motions), true);
    }
    Event<>& click = _nameViews[slot]->OnClick();
    click.RemoveAll();
    SoundExtensions::AddSE(click).Add(this, [this, member] { OpenTopAsync(member).Forget(); });
    return _nameViews[slot]->SetDataAsync(member, MemberFadeSeconds);
}

Task<> CharacterSelectPresenter::OpenTopAsync(const CharacterMaster* member)
{
    // Without the block, a second press while the models fade out would open a second screen.
    const auto block = InputBlockController::BlockWithUsing();
    for (const Ref<Live2DCharacter>& character : _characters) {
        if (character->IsLoaded())
            character->Controller()->StopVoice();
    }
    co_await RemoveModelsAsync();
    CharacterTopPresenter::LoadAsync(member).Forget();
}
