#include "features/map/MapEpisodes.h"

#include "core/Random.h"
#include "master/characters/CharacterMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/town/MapMaster.h"
#include "shared/Player.h"

#include <set>

namespace {

constexpr std::size_t mostCharactersOnMap = 6;

bool IsRead(const MapEventMaster* event)
{
    return Player::IsEpisodeRead(EpisodeCategory::Map, event->Id);
}

// Returns the priority of an event, which the code calls its rate. The event with the highest rate is the first to get
// a spot on the maps. There may be too few spots for all events.
float CalcEventRate(const MapEventMaster* event)
{
    const auto base = [&] {
        switch (event->EventType) {
        case MapEventType::Birthday:
            return 100.0f;
        case MapEventType::Special:
            return 10.0f;
        case MapEventType::Normal:
            break;
        }
        return 0.0f;
    };
    const float unread = IsRead(event) ? 0 : 1;
    return base() + unread + 0.2f * static_cast<float>(event->CharactersPrimaryKey.size()) + Random::Shared().Float();
}

// Whether the event has at least one character, and all of its characters exist and have a motion, a direction and a
// skin.
// Incomplete events are logged and left out, so that the town can still open.
bool IsComplete(const MapEventMaster* event)
{
    const std::vector<int>& characters = event->CharactersPrimaryKey;
    const std::size_t count = characters.size();
    const bool isComplete =
        count > 0 && event->Motions.size() >= count && event->Directions.size() >= count && event->Skins.size() >= count
        && std::ranges::all_of(characters, [](int id) { return CharacterMaster::GetOrDefault(id); });
    if (!isComplete)
        LOG_ERROR(
            "The map event {} is not shown: its characters must exist, and each needs a motion, a direction and a skin",
            event->Id);
    return isComplete;
}

// Places the events one after the other. Keeps track of the remaining events, the free spots, and the characters who
// are already part of an event.
class Placement {
public:
    Placement(const std::vector<const EpisodeMaster*>& episodes, const std::vector<const MapMaster*>& maps)
        : _maps(maps)
    {
        for (const EpisodeMaster* episode : episodes) {
            const MapEventMaster* event = MapEventMaster::GetOrDefault(episode->Id);
            if (event && (event->MapPrimaryKey == 0 || FindMap(event->MapPrimaryKey)) && IsComplete(event))
                _events.push_back(event);
        }
    }

    std::vector<std::shared_ptr<MapCharacterData>> Run()
    {
        while (const MapEventMaster* event = TakeNextEvent()) {
            if (const MapSpotMaster* spot = TakeSpotFor(event))
                Place(event, spot);
        }
        return std::move(_placed);
    }

private:
    const MapMaster* FindMap(int mapId) const
    {
        const auto map = std::ranges::find(_maps, mapId, &MapMaster::Id);
        return map == _maps.end() ? nullptr : *map;
    }

    // Removes the event with the highest rate from the list and returns it, or null when the list is empty. Events with
    // a character who is already part of another event are dropped first. Each rate is calculated only once per call,
    // because it is partly random.
    const MapEventMaster* TakeNextEvent()
    {
        std::erase_if(_events, [this](const MapEventMaster* event) {
            return std::ranges::any_of(event->CharactersPrimaryKey, [this](int id) { return _busy.contains(id); });
        });
        std::vector<float> rates;
        for (const MapEventMaster* event : _events)
            rates.push_back(CalcEventRate(event));
        if (rates.empty())
            return nullptr;
        const auto best = _events.begin() + (std::ranges::max_element(rates) - rates.begin());
        const MapEventMaster* event = *best;
        _events.erase(best);
        return event;
    }

    // Takes a random spot that has enough places for the event. Returns null if there is none, or if the event would
    // bring too many characters to the spot's map. In this last case, the spot stays empty, and no other event gets it.
    const MapSpotMaster* TakeSpotFor(const MapEventMaster* event)
    {
        std::vector<const MapSpotMaster*> fitting;
        for (const MapSpotMaster* spot : _spots) {
            const bool isOnMap = event->MapPrimaryKey == 0 ? FindMap(spot->MapPrimaryKey) != nullptr
                                                           : spot->MapPrimaryKey == event->MapPrimaryKey;
            if (isOnMap && spot->Positions().size() >= event->CharactersPrimaryKey.size())
                fitting.push_back(spot);
        }
        if (fitting.empty())
            return nullptr;
        const MapSpotMaster* spot = fitting[Random::Shared().Int(0, static_cast<int>(fitting.size()))];
        std::erase(_spots, spot);

        const auto count = static_cast<std::size_t>(
            std::ranges::count(_placed, spot->MapPrimaryKey, [](const auto& placed) { return placed->MapId; }));
        return count + event->CharactersPrimaryKey.size() <= mostCharactersOnMap ? spot : nullptr;
    }

    void Place(const MapEventMaster* event, const MapSpotMaster* spot)
    {
        const bool isNew = !IsRead(event);
        const std::vector<int>& characters = event->CharactersPrimaryKey;
        for (std::size_t index = 0; index < characters.size(); ++index) {
            const bool isLast = index + 1 == characters.size();
            _placed.push_back(std::make_shared<MapCharacterData>(CharacterMaster::Get(characters[index]), event,
                                                                 FindMap(spot->MapPrimaryKey), spot, index,
                                                                 isNew && isLast));
            _busy.insert(characters[index]);
        }
    }

    const std::vector<const MapMaster*>& _maps;
    std::vector<const MapEventMaster*> _events;
    std::vector<const MapSpotMaster*> _spots =
        MapSpotMaster::Where([](const MapSpotMaster* spot) { return spot->IsValidTerm(); });
    std::set<int> _busy;
    std::vector<std::shared_ptr<MapCharacterData>> _placed;
};

} // namespace

std::vector<const EpisodeMaster*> OpenMapEpisodes()
{
    return EpisodeMaster::Where([](const EpisodeMaster* episode) {
        return episode->Category == EpisodeCategory::Map && episode->IsValidTerm() && IsOpenToPlayer(episode);
    });
}

std::vector<std::shared_ptr<MapCharacterData>> PlaceMapEvents(const std::vector<const EpisodeMaster*>& episodes,
                                                              const std::vector<const MapMaster*>& maps)
{
    return Placement(episodes, maps).Run();
}
