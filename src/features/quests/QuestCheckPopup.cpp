#include "features/quests/QuestCheckPopup.h"

#include "core/Json.h"
#include "core/JsonValue.h"
#include "engine/graphics/TextureImage.h"
#include "engine/layout/CloneShown.h"
#include "engine/text/Label.h"
#include "features/club/items/ClubItemListPopUpItemCell.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "features/music/detail/MusicDetailPopup.h"
#include "framework/appbase/Option.h"
#include "framework/popup/OpenPopup.h"
#include "master/quests/QuestMaster.h"
#include "ui/cards/CardIcon.h"
#include "ui/tabs/Tab.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(QuestCheckPopup, QZVPopupContentBase);

namespace {

// Returns nothing when the text is not a JSON object, so that the popup still opens when the tables have a mistake.
std::optional<JsonValue> ParseObject(const std::string& text)
{
    try {
        JsonValue value = JsonValue::Parse(text);
        if (value.Is() == JsonValue::Kind::Object)
            return value;
    } catch (const SerializationError&) {
    }
    return {};
}

// The player's own live settings, overwritten by those that the quest prescribes.
std::shared_ptr<Option> OptionsFor(const QuestBlockMaster& quest)
{
    const auto option = std::make_shared<Option>(Option::Load());
    if (const auto preset = ParseObject(quest.Option()->Data))
        ReadJson(*preset, CodecOf<Option>(), option.get());
    return option;
}

void Write(Ref<Node> row, const std::vector<std::string>& texts)
{
    const std::vector<Ref<Label>> labels = row->FindAll<Label>(WithInactive);
    for (std::size_t index = 0; index < std::min(labels.size(), texts.size()); ++index)
        labels[index]->SetText(texts[index]);
    row->SetActive(true);
}

} // namespace

Task<> QuestCheckPopup::ShowAsync(const QuestBlockMaster* quest)
{
    SetTitle(quest->Map()->Name + " - " + quest->BlockName());
    CreateTabs();
    ShowSong(*quest);
    ShowClub(*quest);
    ShowDeck(*quest);
    ShowOptions(*quest);
    StartPreviewAsync(quest).Forget();
    co_await AddCloseButtonAsync();
    co_await ShowAsync();
}

void QuestCheckPopup::OnDestroy()
{
    if (_stage)
        _stage->EndCheckLive();
}

void QuestCheckPopup::CreateTabs()
{
    using enum CommonTextType;
    ToggleExtensions::SetTabContent(
        _tab->Create({QuestCheckTabLive, QuestCheckTabClub, QuestCheckTabUnit, QuestCheckTabOption}), _tabContents);
}

void QuestCheckPopup::ShowSong(const QuestBlockMaster& quest)
{
    const MusicMaster* song = quest.Chart()->Music();
    _musicView->SetData(&quest);
    OnPress(this, _musicInfoButton, [song] { return OpenPopupAsync<MusicDetailPopup>(song); });
    _musicInfoButton->SetInteractable(song->IsValidTerm());
}

void QuestCheckPopup::ShowClub(const QuestBlockMaster& quest)
{
    const Shared::Objects::Club club = quest.GetClub();
    for (const auto& [spotId, item] : club.Items) {
        const auto cell = CloneShown(_itemBase);
        cell->SetDataAsync(spotId, item).Forget();
    }
    _itemEmptyMessage->SetActive(club.Items.empty());
}

void QuestCheckPopup::ShowDeck(const QuestBlockMaster& quest)
{
    const auto cards = quest.GetCards();
    for (int index = 0; index < _cardIcons.Count(); ++index) {
        const bool isFilled = index < std::ssize(cards);
        _cardIcons[index]->SetActive(isFilled);
        if (isFilled)
            _cardIcons[index]->SetDataAsync(cards[static_cast<std::size_t>(index)]).Forget();
    }
}

void QuestCheckPopup::ShowOptions(const QuestBlockMaster& quest)
{
    const OptionPresetMaster& preset = *quest.Option();
    _optionTitle->SetText(preset.Name);
    _optionDescription->SetText(preset.Description);
    if (const auto description = ParseObject(preset.DataDescription)) {
        for (const JsonValue::Member& category : description->Members()) {
            const Ref<Node> heading = CloneShown(_optionCategoryBase);
            Write(heading, {category.Name});
            if (category.Value.Is() != JsonValue::Kind::Object)
                continue;
            for (const JsonValue::Member& item : category.Value.Members()) {
                const bool isText = item.Value.Is() == JsonValue::Kind::Text;
                Write(CloneShown(_optionItemBase), {item.Name, isText ? item.Value.AsText() : ""});
            }
        }
    }
}

Task<> QuestCheckPopup::StartPreviewAsync(const QuestBlockMaster* quest)
{
    std::vector<int> clothIds;
    for (const auto& card : quest->GetCards())
        clothIds.push_back(card->Master()->GetClothCardId(/*useUserCloth*/ false));
    _stage = co_await ClubBackgroundModule::GetInstanceAsync();
    co_await WhenAll(_stage->SetAsync(clothIds, quest->GetClub(), ClubCharacter::SDPose::Normal, true),
                     _stage->StartCheckLiveAsync(OptionsFor(*quest), _clubImage));
}
