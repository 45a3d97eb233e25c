// The part of IClubService with which players buy and choose the hit sounds of lives.

#include "master/live/LiveSEMaster.h"
#include "server/calls/Routes.h"
#include "server/players/Ledger.h"
#include "server/players/PlayerTexts.h"
#include "server/store/ShownRecord.h"
#include "shared/Player.h"
#include "shared/api/IClubService.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

struct HitSounds {
    std::vector<int> BoughtPackIds;
    std::vector<LiveSE> Presets;

    static const RecordTable<HitSounds>& Describe()
    {
        static const RecordTable<HitSounds> table{
            "HitSounds",
            {0, "BoughtPackIds", &HitSounds::BoughtPackIds},
            {1, "Presets", &HitSounds::Presets},
        };
        return table;
    }

    bool CanUse(const LiveSEPackMaster* pack) const
    {
        return (pack->IsDefault() || std::ranges::count(BoughtPackIds, pack->Id) > 0) && pack->IsValidTerm();
    }

    bool CanUse(LiveSECategory slot, int soundId) const
    {
        const LiveSEMaster* sound = LiveSEMaster::GetOrDefault(soundId);
        return IsDefined(slot) && slot != LiveSECategory::None && sound && sound->CanSet(slot)
               && CanUse(sound->LiveSEPackMaster());
    }

    LiveSE& Preset(int presetId)
    {
        const auto found = std::ranges::find(Presets, presetId, &LiveSE::PresetId);
        Require(found != Presets.end(), ApiStatusCode::BadRequest);
        return *found;
    }
};

const ShownRecord<HitSounds> shownSounds([](HitSounds& sounds, TableFilter& filter) {
    for (LiveSE& preset : sounds.Presets)
        filter.KeepIf(preset.LiveSEIds,
                      [](const auto& sound) { return LiveSEMaster::GetOrDefault(sound.second) != nullptr; });
});

// Returns the caller's hit sounds. Adds missing presets, and removes all sounds that the player can no longer use.
HitSounds& HitSoundsOf(Call& call)
{
    HitSounds& sounds = call.Record<HitSounds>();
    for (int id = static_cast<int>(sounds.Presets.size()) + 1; id <= LiveSE::MaxDeckCount; ++id)
        sounds.Presets.push_back({.PresetId = id, .Name = Format("設定 {0}", id), .IsActive = id == 1});
    for (LiveSE& preset : sounds.Presets) {
        for (const LiveSECategory slot : preset.LiveSEIds.Keys()) {
            if (!sounds.CanUse(slot, preset.LiveSEIds.at(slot)))
                preset.LiveSEIds.erase(slot);
        }
    }
    return sounds;
}

void PlayInLives(const LiveSE& preset)
{
    Player::Data->LiveSEs = preset.LiveSEIds;
    LiveSE::AddDefaultSEToEmptyLiveSEs(Player::Data->LiveSEs);
}

LiveSEResponse GetLiveSEInfo(Call& call)
{
    const HitSounds& sounds = HitSoundsOf(call);
    // The client still has the expired hit sounds in its own copy of the record, and tells the player about them after
    // this reply. They are removed from the stored record here, so that the client does not tell the player again after
    // the next login.
    if (auto available = Player::Data->LiveSEs; Player::ValidateAvailableLivSEs(available))
        Player::Data->LiveSEs = std::move(available);

    LiveSEResponse response{.LiveSEs = sounds.Presets};
    for (const LiveSEPackMaster* pack : LiveSEPackMaster::GetList()) {
        if (sounds.CanUse(pack))
            response.LiveSEPackIds.push_back(pack->Id);
    }
    return response;
}

void SetLiveSEPreset(Call& call, const LiveSE& edited)
{
    HitSounds& sounds = HitSoundsOf(call);
    LiveSE& preset = sounds.Preset(edited.PresetId);
    CheckPlayerText(edited.Name, CommonValueType::LiveSEPresetNameMaxLength, Blank::Refused);
    for (const auto& [slot, soundId] : edited.LiveSEIds) {
        const LiveSEMaster* sound = LiveSEMaster::GetOrDefault(soundId);
        Require(!sound || sound->LiveSEPackMaster()->IsValidTerm(), ApiStatusCode::TermsNotValid);
        Require(sounds.CanUse(slot, soundId), ApiStatusCode::BadRequest);
    }

    preset.Name = edited.Name;
    preset.LiveSEIds = edited.LiveSEIds;
    if (preset.IsActive)
        PlayInLives(preset);
}

void SetLiveSE(Call& call, int presetId)
{
    HitSounds& sounds = HitSoundsOf(call);
    PlayInLives(sounds.Preset(presetId));
    for (LiveSE& preset : sounds.Presets)
        preset.IsActive = preset.PresetId == presetId;
}

Inventory BuyLiveSE(Call& call, int packId)
{
    HitSounds& sounds = HitSoundsOf(call);
    const LiveSEPackMaster* pack = LiveSEPackMaster::GetOrDefault(packId);
    const LiveSEPackPurchaseMaster* sale = pack ? pack->PurchaseMaster() : nullptr;
    Require(sale && pack->IsValidTerm() && sale->IsValidTerm(), ApiStatusCode::TermsNotValid);
    Require(!sounds.CanUse(pack), ApiStatusCode::BadRequest);

    Ledger ledger(call);
    ledger.Spend(sale->RequiredStockId, sale->RequiredAmount);
    sounds.BoughtPackIds.push_back(packId);
    return *ledger.Changes();
}

const Service service([](Routes& routes) {
    routes.On(IClubService::GetLiveSEInfoAsync, GetLiveSEInfo);
    routes.On(IClubService::SetLiveSEPresetAsync, SetLiveSEPreset);
    routes.On(IClubService::SetLiveSEAsync, SetLiveSE);
    routes.On(IClubService::BuyLiveSEAsync, BuyLiveSE);
    routes.ForVeterans([](Call& call) {
        HitSounds& sounds = HitSoundsOf(call);
        const LiveSEPackMaster* first = LiveSEPackMaster::First([](const auto* pack) { return !pack->IsDefault(); });
        if (!sounds.CanUse(first))
            sounds.BoughtPackIds.push_back(first->Id);
    });
});

} // namespace

} // namespace Server
