#include "app/title/TitleDisplay.h"

#include "core/Log.h"
#include "master/cards/CardMaster.h"
#include "master/profile/ProfileMasters.h"
#include "shared/objects/Card.h"

namespace {

const TitleDisplayMaster* CurrentRow()
{
    return TitleDisplayMaster::FirstOrDefault([](const TitleDisplayMaster* row) { return row->IsValidTerm(); });
}

} // namespace

TitleDisplay TitleDisplay::Current()
{
    TitleDisplay display;
    try {
        if (const TitleDisplayMaster* row = CurrentRow()) {
            if (!row->TitleVoiceCueName.empty())
                display.VoiceCueName = row->TitleVoiceCueName;
            display.BGMCueId = std::max(row->TitleBGMCueId, 0);
        }
    } catch (const std::exception& error) {
        LOG_INFO("The title screen plays its default music and voice: {}", error.what());
    }
    return display;
}

std::shared_ptr<Shared::Objects::Card> TitleDisplay::DrawCard()
{
    try {
        const TitleDisplayMaster* row = CurrentRow();
        auto card = row ? CardDisplayMaster::GetRandom(row->CardDisplayGroupId) : nullptr;
        // Also checks that CardMaster contains the card. If the player has cancelled an update, the tables may not
        // match.
        return card && card->Master() ? card : nullptr;
    } catch (const std::exception& error) {
        LOG_INFO("The title screen shows its default picture instead of a card: {}", error.what());
        return nullptr;
    }
}
