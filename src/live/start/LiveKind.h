#pragma once

#include "shared/logic/LiveTypes.h"
#include "shared/objects/Club.h"
#include "shared/services/LiveRecords.h"

class IParameterBonusMaster;
class LiveStartInfo;
struct EventMaster;
struct RaidBossMaster;

// The purpose of a live, such as a quest, a raid or a tower, and everything that depends on it. This base class is for
// ordinary lives: a song or a medley with the player's own deck. Each other purpose has a derived class in the feature
// that starts such lives. There is no list of these classes: the screen that starts a live passes its LiveKind to the
// LiveStartInfo.
class LiveKind : public std::enable_shared_from_this<LiveKind> {
public:
    using CardList = std::vector<std::shared_ptr<Shared::Objects::Card>>;

    struct MusicInfo {
        // Title and subtitle may have been written by another player, so show them as plain text, without markup.
        std::string Title;
        std::string Subtitle;
    };

    virtual ~LiveKind() = default;

    // The title of the screens that lead to the live.
    virtual std::string Title(const LiveStartInfo& start) const;
    virtual MusicInfo GetMusicInfo(const LiveStartInfo& start) const;
    // The id of the EventAggregationBaseMaster that the live earns points for; 0 outside events.
    virtual int EventAggregationId() const { return 0; }
    // Add the data of this kind of live to the request.
    virtual void Complete(Shared::Services::LiveStartRequest&) const {}
    virtual void Complete(Shared::Services::LiveFinishRequest&) const {}

    virtual int GetDeckPower(const LiveStartInfo& start) const;
    virtual const IParameterBonusMaster* ParameterBonusMaster() const { return nullptr; }
    virtual CardList GetPassiveCards(const LiveStartInfo& start) const;
    virtual Shared::Objects::Club GetClub() const;
    // Whether the skill of each card fires exactly once, in the order of the deck, with the card's illustration as the
    // cut-in. Otherwise the skills fire in random order, and the last one is that of the deck's first card.
    virtual bool FiresEverySkill() const { return false; }
    // The raid boss, which stands on the stage between the dancers. Null when the live is not a raid.
    virtual const ::RaidBossMaster* RaidBossMaster() const { return nullptr; }
    // Whether the game lends the player a deck, a club and settings, as in quests. The player's own cards then do not
    // take part, and do not gain anything.
    virtual bool IsLent() const { return false; }
    // The part of the song that is played. If this is empty, the whole song is played, or only its last part in the
    // main tutorial.
    virtual std::optional<ChartSectionType> Section() const { return std::nullopt; }

    // Whether the live has a goal that the player can reach or miss, as in quests and towers. From such a live and its
    // results, the player can only go back to the screen that it was started from. It can be given up at no cost. (The
    // missions in the menu are something else.)
    virtual bool IsMission() const { return false; }
    virtual bool HasSucceeded(const Shared::Services::ScoreData&) const { return true; }
    // The score that the player has to reach. Empty for most kinds. A live with a target score shows no score ranks.
    virtual std::optional<int> TargetScore() const { return std::nullopt; }
    virtual Task<Shared::Services::LiveResult> FinishAsync(Shared::Services::LiveFinishRequest request);
    // Called in place of FinishAsync() when HasSucceeded() has returned false. There are no results to show then.
    virtual Task<> FinishFailedAsync(Shared::Services::LiveFinishRequest, int /*chartId*/) { return {}; }
    // Called on the last page of the results, if IsMission(). Shows the rewards for the success in a popup.
    virtual void ShowRewardPopup(const Shared::Services::LiveResult&) const {}

    // The screen to which the player returns after the live. LiveResultExits has the text of the button that leads
    // there. For kinds that leave this empty, the screen before the live stores the way back in
    // LiveStartInfo::BackSceneType.
    virtual Type BackSceneType() const { return {}; }
    // Called when the player goes back from the live or its results. If the live was started with another player's set
    // list, but without a visit to this player's club, opens the club and returns true. Otherwise does nothing and
    // returns false.
    virtual Task<bool> GoToOthersDjBoothOndemand() { return DoneTask(false); }
};
