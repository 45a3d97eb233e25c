#include "features/events/raid/RaidBossCharacter.h"

#include "engine/graphics/PictureSheet.h"
#include "master/events/RaidBossMaster.h"

REGISTER_COMPONENT(RaidBossCharacter);

Task<> RaidBossCharacter::ShowAsync(const RaidBossMaster* master)
{
    std::vector<TextureTask> loads;
    for (int rank = 0; rank <= std::to_underlying(ScoreRank::SS); ++rank)
        loads.push_back(master->GetTextureAsync(ScoreRank(rank)));
    std::vector<std::shared_ptr<Picture>> pictures;
    for (const std::shared_ptr<Texture>& texture : co_await WhenAll(std::move(loads)))
        pictures.push_back(Picture::From(texture));
    _sprites = co_await ShrinkOntoOneSheetAsync(std::move(pictures), 400);

    _renderer->SetPicture(_sprites.front());
    co_await _animation->PlayToEnd("Show");
    if (!_isFinished)
        _animation->Play("Idle");
}

void RaidBossCharacter::OnScoreRankChanged(ScoreRank rank)
{
    if (rank == ScoreRank::D || _sprites.empty())
        return;
    if (const std::shared_ptr<Picture>& sprite = _sprites.at(std::to_underlying(rank)))
        _renderer->SetPicture(sprite);
    _animation->Play("ChangeSprite");
}

void RaidBossCharacter::PlayDamage()
{
    if (_isFinished)
        return;
    _animation->Stop("Damage");
    _animation->Play("Damage");
}

void RaidBossCharacter::Hide()
{
    _isFinished = true;
    _animation->Stop();
    _animation->Play("Hide");
}
