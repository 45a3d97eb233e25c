#pragma once

#include "features/story/chapters/ChapterList.h"
#include "framework/appbase/FadeModuleBase.h"

class BackButtonModule;
class ChapterCarousel;
class ChapterInfoView;
struct EventMaster;
class MenuButtonModule;
class StatusHeaderModule;
class TitleHeaderModule;
class UnitInfoView;

// The screen with the chapters of one story, which belongs to a band, an event or a character. A tap on the selected
// chapter plays it.
class ChapterSelectPresenter : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;

    Task<> InitializeUnitEpisodesAsync(int season, int unitId);
    // `points` are the player's points in the event. With AnyEventPoint, no chapter is locked for a lack of points.
    Task<> InitializeEventEpisodesAsync(const EventMaster* event, int points);
    Task<> InitializeCharacterEpisodesAsync(int characterId);

private:
    Task<> InitializeAsync(std::vector<IChapterSelectableEpisodeMaster> episodes, int eventPoints);
    Task<> PlayAsync(int index);

    ModuleField<BackButtonModule> _backButtonModule{this, "_backButtonModule"};
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    ModuleField<StatusHeaderModule> _statusHeaderModule{this, "_statusHeaderModule"};
    ModuleField<MenuButtonModule> _menuButtonModule{this, "_menuButtonModule"};
    Wired<ChapterCarousel> _carousel{this, "_carousel"};
    Wired<ChapterInfoView> _chapterInfoView{this, "_chapterInfoView"};
    Wired<UnitInfoView> _unitInfoView{this, "_unitInfoView"};
    std::optional<ChapterList> _chapters;
};
