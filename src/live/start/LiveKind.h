#pragma once

#include "shared/logic/LiveTypes.h"
#include "shared/objects/Club.h"
#include "shared/services/LiveRecords.h"

class IParameterBonusMaster;
class LiveStartInfo;
struct EventMaster;
struct RaidBossMaster;

// What a live is played for, and all that follows from it. This one is a song or a medley with the player's own deck.
// Every other kind derives from it, in the feature that it belongs to, and overrides what differs. Nothing lists them:
// the screen that starts a live gives it to the LiveStartInfo.
class LiveKind : public std::enable_shared_from_this<LiveKind> {
public:
    using CardList = std::vector<std::shared_ptr<Shared::Objects::Card>>;

    struct MusicInfo {
        // Both may come from another player: show them literally.
        std::string Title;
        std::string Subtitle;
    };

    virtual ~LiveKind() = default;

    // Before the live.

    // Of the screens that lead to it.
    virtual std::string Title(const LiveStartInfo& start) const;
    virtual MusicInfo GetMusicInfo(const LiveStartInfo& start) const;
    // What it counts for; 0 outside events.
    virtual int EventAggregationId() const { return 0; }
    // Add to a request what only this kind has to tell.
    virtual void Complete(Shared::Services::LiveStartRequest&) const {}
    virtual void Complete(Shared::Services::LiveFinishRequest&) const {}

    // Who plays, and where.

    virtual int GetDeckPower(const LiveStartInfo& start) const;
    virtual const IParameterBonusMaster* ParameterBonusMaster() const { return nullptr; }
    virtual CardList GetPassiveCards(const LiveStartInfo& start) const;
    virtual Shared::Objects::Club GetClub() const;
    // Each skill of the deck fires once, in its order and with its own card's cut-in. Otherwise chance decides.
    virtual bool FiresEverySkill() const { return false; }
    // Stands on the stage, with the dancers around it.
    virtual const ::RaidBossMaster* RaidBossMaster() const { return nullptr; }
    // Deck, club and settings are lent: nothing that is the player's takes part, or grows.
    virtual bool IsLent() const { return false; }
    // Without one, the whole song.
    virtual std::optional<ChartSectionType> Section() const { return std::nullopt; }

    // How it ends.

    // A mission succeeds or fails, returns at once to where it came from, and can be left at no cost.
    virtual bool IsMission() const { return false; }
    virtual bool HasSucceeded(const Shared::Services::ScoreData&) const { return true; }
    // The one score to reach, in place of ranks.
    virtual std::optional<int> TargetScore() const { return std::nullopt; }
    virtual Task<Shared::Services::LiveResult> FinishAsync(Shared::Services::LiveFinishRequest request);
    // Instead of that, when the mission has failed and there are no results to show.
    virtual Task<> FinishFailedAsync(Shared::Services::LiveFinishRequest, int /*chartId*/) { return {}; }
    // Over the last page of the results.
    virtual void ShowRewardPopup(const Shared::Services::LiveResult&) const {}

    // The screen that it returns to; home when it is empty. LiveResultExits names the button that leads there.
    virtual Type BackSceneType() const { return {}; }
    // For a screen that is not on the way back: opens it, and tells whether the player has left the live for it.
    virtual Task<bool> GoToOthersDjBoothOndemand() { return DoneTask(false); }
};
