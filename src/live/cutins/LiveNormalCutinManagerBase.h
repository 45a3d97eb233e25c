#pragma once

#include "live/cutins/CutinCast.h"
#include "live/cutins/LiveCutinManagerBase.h"

// A cut-in in which two or three cards of the deck appear one after another, each for as long as its character speaks.
// Each of them has one frame, counted from 0. Derived classes draw the frames.
class LiveNormalCutinManagerBase : public LiveCutinManagerBase {
public:
    static constexpr int NoCard = -1;
    static constexpr float FinishAnimationSeconds = 1.0f / 3;

    Task<> InitializeAsync(Cards cards) override;
    // With NoCard, two cards of the deck appear. With the id of a card in the deck, two others appear first and then
    // this card.
    void Play(int cardId) override;
    void Reset() override;

    int CharacterCount() const { return static_cast<int>(_characterIds.size()); }
    int GetCharacterId(int index) const { return _characterIds.at(index); }

protected:
    virtual void PlayAnimation(int frame) = 0;
    virtual void PlayHideAnimation() = 0;

    // True until the last card has left the screen.
    bool IsBusy() const;
    // The place in the deck of the card that appears in this frame.
    int PositionIn(int frame) const { return _cast.Positions.at(frame); }
    // Plays the line of this frame, and returns the motion that belongs to it.
    const std::string& PlayVoice(int frame);

    void Update() override;

private:
    std::vector<int> _cardIds;
    std::vector<int> _characterIds;
    std::vector<const LiveCutinMaster*> _masters;
    std::map<const LiveCutinMaster*, Sheet> _masterAcbDic;

    CutinCast _cast;
    std::vector<Line> _lines;
    // The times at which the remaining frames begin. The last entry is the time at which the cut-in ends.
    std::deque<double> _playTimes;
    double _hideCompleteTime = 0;
};
