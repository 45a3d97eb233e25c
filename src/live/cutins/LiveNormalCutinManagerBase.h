#pragma once

#include "live/cutins/CutinCast.h"
#include "live/cutins/LiveCutinManagerBase.h"

// A cut-in in which two or three of the deck appear in turn, each for as long as they speak. Derived classes show it.
class LiveNormalCutinManagerBase : public LiveCutinManagerBase {
public:
    static constexpr int NoCard = -1;
    static constexpr float FinishAnimationSeconds = 1.0f / 3;

    Task<> InitializeAsync(Cards cards) override;
    // With NoCard two appear; with a card of the deck two others, and then that one.
    void Play(int cardId) override;
    void Reset() override;

    int CharacterCount() const { return static_cast<int>(_characterIds.size()); }
    int GetCharacterId(int index) const { return _characterIds.at(index); }

protected:
    virtual void PlayAnimation(int frame) = 0;
    virtual void PlayHideAnimation() = 0;

    // Until the last one has left the screen.
    bool IsBusy() const;
    // The place in the deck of who appears in that frame.
    int PositionIn(int frame) const { return _cast.Positions.at(frame); }
    // Gives the motion that goes with the line.
    const std::string& PlayVoice(int frame);

    void Update() override;

private:
    std::vector<int> _cardIds;
    std::vector<int> _characterIds;
    std::vector<const LiveCutinMaster*> _masters;
    std::map<const LiveCutinMaster*, Sheet> _masterAcbDic;

    CutinCast _cast;
    std::vector<Line> _lines;
    // When each of the frames that are still to come begins, and last of all when the cut-in ends.
    std::deque<double> _playTimes;
    double _hideCompleteTime = 0;
};
