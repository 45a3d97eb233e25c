#include "live/cutins/TowerCutinManager.h"

#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/PictureSheet.h"
#include "master/cards/CardMaster.h"

using Shared::Objects::Card;

REGISTER_COMPONENT(TowerCutinManager, LiveCutinManagerBase);

std::vector<int> TowerCutinManager::SlotsOf(const std::vector<int>& characterIds)
{
    std::vector<int> slots;
    for (std::size_t index = 0; index < characterIds.size(); ++index) {
        const bool goesOn = index > 0 && characterIds[index - 1] == characterIds[index];
        const bool comesAgain = index + 1 < characterIds.size() && characterIds[index + 1] == characterIds[index];
        slots.push_back(goesOn ? (slots.back() + 1) % SlotCount : comesAgain ? 0 : SlotCount - 1);
    }
    return slots;
}

Task<> TowerCutinManager::InitializeAsync(Cards cards)
{
    std::vector<int> characterIds;
    std::vector<TextureTask> loads;
    for (const auto& card : cards) {
        characterIds.push_back(card->Master()->CharacterPrimaryKey);
        loads.push_back(card->LoadCardImageAsync());
    }
    std::vector<std::shared_ptr<Picture>> pictures;
    for (const std::shared_ptr<Texture>& texture : co_await WhenAll(std::move(loads)))
        pictures.push_back(Picture::From(texture));
    pictures = co_await ShrinkOntoOneSheetAsync(std::move(pictures), FigurePixels);

    const std::set<int> speakers(characterIds.begin(), characterIds.end());
    co_await LoadGeneralAsync({speakers.begin(), speakers.end()});
    const std::vector<int> slots = SlotsOf(characterIds);
    for (std::size_t index = 0; index < cards.size(); ++index) {
        if (pictures[index])
            _warmUp->SetPicture(pictures[index]);
        const float head = cards[index]->GetCardIllustFocusDistance(Card::IllustFocusType::HeadY);
        _dataList.push_back(
            {RandomLine(characterIds[index], slots[index]), pictures[index], std::clamp(head * -5.9f, -3.6f, 3.6f)});
    }
}

void TowerCutinManager::Play(int)
{
    if (_index == _dataList.size())
        return;
    const Data& data = _dataList[_index++];
    _warmUp->SetActive(false);
    _renderer->SetPicture(data.Illustration);
    _renderer->GetRect()->SetY(data.PosY);
    Say(data.Voice);
    _animation->Stop();
    _animation->Play("Begin");
    _hideTime = Clock::Time() + data.Voice.Seconds() + 0.2f;
}

void TowerCutinManager::Reset()
{
    _index = 0;
    Hide();
}

void TowerCutinManager::Update()
{
    if (_hideTime && Clock::Time() > *_hideTime)
        Hide();
}

void TowerCutinManager::Hide()
{
    if (std::exchange(_hideTime, std::nullopt))
        _animation->Play("End");
}
