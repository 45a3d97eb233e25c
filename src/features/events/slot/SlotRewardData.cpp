#include "features/events/slot/SlotRewardData.h"

#include "assets/downloads/RevisionManager.h"
#include "assets/sound/players/RodArudizu.h"
#include "engine/audio/CueSheets.h"
#include "master/cards/CardMaster.h"
#include "master/events/SlotMasters.h"
#include "master/profile/ProfileMasters.h"

using Shared::Objects::CardIconTextureSize;

static Task<> LoadMemberAsync(std::shared_ptr<SlotRewardData> data)
{
    data->Card = std::make_shared<Shared::Objects::Card>(Shared::Objects::Card{.Id = data->Master->CardId});
    data->IconTexture = co_await data->Card->LoadIconImageAsync(CardIconTextureSize::Normal);
    data->CardTexture = co_await data->Card->LoadCardImageAsync();
    data->CardTransparentTexture = co_await data->Card->LoadTransparentImageAsync();
    data->VoicePlayer = co_await CharacterVoicePlayer::CreateAsync(data->Card->Master()->CharacterPrimaryKey);

    const std::string sheet = fmt::format("voice/ondemand/gacha/gacha_{:09}", data->Master->CardId);
    co_await Outcome(
        RevisionManager::Instance()->DownloadAsync(CueSheets::RelativePathOf(sheet), {.MostAttempts = FewAttempts}));
    data->FlavorTextAcb = Orvel::Sound::RodArudizu::GetOrAddAcb(sheet);
}

Task<std::shared_ptr<SlotRewardData>> SlotRewardData::LoadAsync(const SlotRewardMaster* master)
{
    const auto data = std::make_shared<SlotRewardData>(SlotRewardData{.Master = master});
    if (master->StampId > 0) {
        data->Stamp = StampMaster::Get(master->StampId);
        data->StampTexture = co_await data->Stamp->GetTextureAsync();
    }
    if (master->CardId > 0)
        co_await LoadMemberAsync(data);
    else
        data->IconTexture = co_await master->Stock()->GetTextureAsync();
    co_return data;
}

void SlotRewardData::Say(CharacterVoiceType type, int id) const
{
    if (VoicePlayer)
        VoicePlayer->Play(type, id);
}
