#include "features/navigator/Live2DCharacter.h"

#include "assets/downloads/RevisionManager.h"
#include "core/Format.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "shared/Config.h"
#include "shared/helpers/Collections.h"

REGISTER_COMPONENT(Live2DCharacter);

namespace {

// Returns false if the voices could not be downloaded. The character then appears without a voice.
Task<bool> DownloadVoicesAsync(const CharacterMaster& character)
{
    const auto revisions = Orvel::AssetManagement::RevisionManager::Instance();
    const std::string path = Orvel::Config::Instance().SoundFilePath + "/" + character.VoiceFilePath() + ".acb";
    return revisions ? revisions->DownloadAsync(path, {.MostAttempts = FewAttempts}) : DoneTask(false);
}

} // namespace

std::string Live2DCharacter::ModelName(const CharacterMaster& character, int clothId)
{
    return clothId < 1 ? Format("live2d_chara_{0:D3}0001", character.Id) : Format("live2d_card_chara_{0:D9}", clothId);
}

Task<Ref<Live2DCharacterController>> Live2DCharacter::CreateAsync(const CharacterMaster* character, int clothId,
                                                                  CancelToken token)
{
    if (_controller)
        co_return _controller;

    const CancelToken ownToken = _creation.Renew();
    const Subscription link = token.OnCancel(this, [creation = _creation] mutable { creation.Cancel(); });
    const OnExit unlink([link] { link.End(); });

    co_await DownloadVoicesAsync(*character);
    co_await AwaitRemovalAsync(ownToken);
    if (ownToken.IsCancelled())
        co_return nullptr;
    const auto created = co_await _characterManager->CreateCharacterAsync("chara", ModelName(*character, clothId),
                                                                          character->VoiceFilePath(), ownToken);
    if (created) {
        _controller = created;
        _characterId = character->Id;
        _clothId = clothId;
    }
    co_return created;
}

Task<> Live2DCharacter::ShowAsync(const CharacterMaster* character, int clothId, float fadeTime, CancelToken token)
{
    const auto controller = co_await CreateAsync(character, clothId, token);
    if (!controller)
        co_return;
    controller->ShowAsync(fadeTime).Forget();
    controller->PlayAnimation(Live2DCharacterController::DefaultEntry, false);
}

Task<> Live2DCharacter::ShowAsync(const CardMaster* card, float fadeTime)
{
    return ShowAsync(card->Character(), card->GetClothCardId(false), fadeTime);
}

Task<> Live2DCharacter::RemoveAsync(float fadeTime, CancelToken token)
{
    _creation.Cancel();
    if (std::exchange(_controller, nullptr))
        _removal = _characterManager->RemoveAllCharactersAsync(fadeTime);
    return AwaitRemovalAsync(token);
}

// Asks in every frame whether the removal has ended, instead of awaiting its task, so that the token can end the wait
// while the removal goes on.
Task<> Live2DCharacter::AwaitRemovalAsync(CancelToken token)
{
    if (_removal.IsRunning())
        co_await CatchCancel(Until(this, [this] { return !_removal.IsRunning(); }, token));
}

Live2DCharacter::Spoken Live2DCharacter::Talk(Live2DUIChatCategory category)
{
    if (!_controller)
        return {};
    const Live2DUIChatMaster* line =
        Orvel::Extensions::RandomOrDefault(Live2DUIChatMaster::Where([&](const Live2DUIChatMaster* row) {
            return row->CharacterPrimaryKey == _characterId && (row->ClothId == 0 || row->ClothId == _clothId)
                   && row->IsValidTerm() && std::ranges::count(row->Categories, category) > 0;
        }));
    if (!line)
        return {};
    _controller->PlayAnimation(line->Motion, false);
    return {line, _controller->PlayVoice(Format("vo_uichat_{0:D6}_{1:D3}", line->Id, _characterId), true)};
}
