#include "features/story/select/StorySelectUnitInfoView.h"

#include "assets/caches/TextureCache.h"
#include "engine/text/Label.h"
#include "features/characters/Members.h"

REGISTER_COMPONENT(StorySelectUnitInfoView);

Task<> StorySelectUnitInfoView::UpdateViewAsync(int season, int unitId, CancelToken cancellationToken)
{
    const Ref<StorySelectUnitInfoAnimation> animation = season == 1 ? _dividedAnimation : _unifiedAnimation;
    const Task<Textures> loading = season == 1 ? LoadCharacterTexturesAsync(unitId) : LoadUnitTexturesAsync(unitId);
    const UnitMaster* unit = UnitMaster::Get(unitId);
    _unitName->SetText(unit->Name);
    _unitSummary->SetText(At(unit->Summaries, season - 1));
    _unitSummaryBackground->SetColor(unit->GetUnitColor());
    // The animation that hides the old pictures plays only once, even if the player chooses another band while the new
    // pictures are still loading.
    if (std::exchange(_hasPictures, false))
        co_await animation->PlayOutAsync();
    if (cancellationToken.IsCancelled())
        co_return;
    const Textures textures = co_await loading;
    if (cancellationToken.IsCancelled())
        co_return;

    _hasPictures = true;
    animation->PlayIn(textures);
}

Task<StorySelectUnitInfoView::Textures> StorySelectUnitInfoView::LoadCharacterTexturesAsync(int unitId)
{
    std::vector<Task<std::shared_ptr<Texture>>> loads;
    for (const CharacterMaster* member : Members::Of(UnitMaster::Get(unitId)))
        loads.push_back(TextureCache::Instance().GetOrLoadAsync(member->StandUpIllustPath()));
    return WhenAll(std::move(loads));
}

Task<StorySelectUnitInfoView::Textures> StorySelectUnitInfoView::LoadUnitTexturesAsync(int unitId)
{
    co_return Textures{
        co_await TextureCache::Instance().GetOrLoadAsync(Format("ondemand/unit/story_select_unit_{0}.png", unitId))};
}
