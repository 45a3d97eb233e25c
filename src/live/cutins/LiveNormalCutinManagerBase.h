#pragma once

#include "live/cutins/CutinCast.h"
#include "live/cutins/LiveCutinManagerBase.h"

// A cut-in in which two or three cards of the deck appear one after another, each for as long as its character speaks.
// Each card has a panel of its own, which derived classes draw.
class LiveNormalCutinManagerBase : public LiveCutinManagerBase {
public:
    static constexpr int NoCard = -1;
    static constexpr float FinishAnimationSeconds = 1.0f / 3;

    Task<> InitializeAsync(Cards cards) override;
    // Shows two random cards of the deck, and after them the card with the id `cardId`. With NoCard, only the two
    // random cards appear.
    void Play(int cardId) override;
    void Reset() override;

    int CharacterCount() const { return static_cast<int>(_characterIds.size()); }
    int GetCharacterId(int index) const { return _characterIds.at(index); }

protected:
    // Shows the panel with the index `frame`.
    virtual void PlayAnimation(int frame) = 0;
    virtual void PlayHideAnimation() = 0;

    // True from Play() until the last card has left the screen.
    bool IsBusy() const;
    // Returns the deck position of the card in the panel with the index `frame`.
    int PositionIn(int frame) const { return _cast.Positions.at(frame); }
    // Plays the line of the card in this panel, and returns the motion that belongs to the line.
    const std::string& PlayVoice(int frame);

    void Update() override;

private:
    std::vector<int> _cardIds;
    std::vector<int> _characterIds;
    std::vector<const LiveCutinMaster*> _masters;
    std::map<const LiveCutinMaster*, Sheet> _masterAcbDic;

    CutinCast _cast;
    std::vector<Line> _lines;
    // The times of Engine::Clock at which the remaining panels appear. The last entry is the time at which the cut-in
    // ends.
    std::deque<double> _playTimes;
    double _hideCompleteTime = 0;
};
