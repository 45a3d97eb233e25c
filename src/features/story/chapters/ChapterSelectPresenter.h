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

// The chapters of one band's, event's or character's story. The chosen one is read with a tap.
class ChapterSelectPresenter : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;

    Task<> InitializeUnitEpisodesAsync(int season, int unitId);
    // The points are those that the player has in the event.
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
