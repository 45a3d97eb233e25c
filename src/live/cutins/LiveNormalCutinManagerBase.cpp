#include "live/cutins/LiveNormalCutinManagerBase.h"

#include "engine/app/Clock.h"
#include "master/cards/CardMaster.h"

REGISTER_COMPONENT(LiveNormalCutinManagerBase, LiveCutinManagerBase);

Task<> LiveNormalCutinManagerBase::InitializeAsync(Cards cards)
{
    for (const auto& card : cards) {
        _cardIds.push_back(card->Master()->Id);
        _characterIds.push_back(card->Master()->CharacterPrimaryKey);
    }

    const auto isInDeck = [this](int id) { return id == 0 || std::ranges::count(_characterIds, id) > 0; };
    _masters = LiveCutinMaster::Where([&](const LiveCutinMaster* row) {
        return !row->IsGeneral() && isInDeck(row->Item(0)) && isInDeck(row->Item(1)) && isInDeck(row->Item(2))
               && row->IsValidTerm() && row->IsAvailable();
    });
    std::vector<Task<Sheet>> loads;
    for (const LiveCutinMaster* row : _masters)
        loads.push_back(LoadAcbAsync(fmt::format("chat_{:08}", row->Id)));
    const Task<> general = LoadGeneralAsync(_characterIds);

    const std::vector<Sheet> sheets = co_await WhenAll(std::move(loads));
    for (std::size_t index = 0; index < sheets.size(); ++index)
        _masterAcbDic.emplace(_masters[index], sheets[index]);
    std::erase_if(_masters, [this](const LiveCutinMaster* row) { return !_masterAcbDic.at(row); });
    co_await general;
}

void LiveNormalCutinManagerBase::Play(int cardId)
{
    const auto card = std::ranges::find(_cardIds, cardId);
    const auto skillPosition = card == _cardIds.end() ? std::nullopt : std::optional<int>(card - _cardIds.begin());
    const std::optional<CutinCast> cast = CutinCast::Draw(_characterIds, skillPosition, _masters, Random::Shared());
    if (!cast)
        return;

    _cast = *cast;
    _lines.clear();
    _playTimes = {Clock::Time()};
    for (int slot = _cast.FirstSlot(); const int position : _cast.Positions) {
        if (_cast.Talk && _cast.Talk->Item(slot) != 0)
            _lines.push_back({_masterAcbDic.at(_cast.Talk), slot, _cast.Talk->GetMotion(slot)});
        else
            _lines.push_back(RandomLine(_characterIds[position], slot));
        _playTimes.push_back(_playTimes.back() + _lines.back().Seconds());
        ++slot;
    }
    _hideCompleteTime = _playTimes.back() + FinishAnimationSeconds;
}

void LiveNormalCutinManagerBase::Reset()
{
    _hideCompleteTime = 0;
    if (!std::exchange(_playTimes, {}).empty())
        PlayHideAnimation();
}

bool LiveNormalCutinManagerBase::IsBusy() const
{
    return Clock::Time() < _hideCompleteTime;
}

const std::string& LiveNormalCutinManagerBase::PlayVoice(int frame)
{
    Say(_lines.at(frame));
    return _lines[frame].Motion;
}

void LiveNormalCutinManagerBase::Update()
{
    if (_playTimes.empty() || Clock::Time() <= _playTimes.front())
        return;
    _playTimes.pop_front();
    if (_playTimes.empty())
        PlayHideAnimation();
    else
        PlayAnimation(int(_lines.size() - _playTimes.size()));
}
