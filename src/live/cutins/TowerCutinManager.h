#pragma once

#include "engine/graphics/world/Sprite.h"
#include "engine/motion/ClipPlayer.h"
#include "live/cutins/LiveCutinManagerBase.h"

// The cut-ins of a tower, where the skill of every card in the deck fires once. Each cut-in shows the card's
// illustration and plays one line of its character.
class TowerCutinManager : public LiveCutinManagerBase {
public:
    // Returns for each card the slot from which its line is taken. A character with several cards in a row speaks lines
    // from the slots 0, 1, 2, 0 and so on, as if she talked to herself. A single card gets a line from the last slot.
    static std::vector<int> SlotsOf(const std::vector<int>& characterIds);

    Task<> InitializeAsync(Cards cards) override;
    // Shows the next card of the deck, whatever the id, because the skills fire in the order of the deck. Does nothing
    // after the last card.
    void Play(int cardId) override;
    void Reset() override;

protected:
    void Update() override;

private:
    struct Data {
        Line Voice;
        std::shared_ptr<Picture> Illustration;
        float PosY;
    };

    void Hide();

    Wired<Sprite> _renderer{this, "_renderer"};
    Wired<ClipPlayer> _animation{this, "_animation"};
    Wired<Sprite> _warmUp{this, "_warmUp"};

    std::vector<Data> _dataList;
    std::size_t _index = 0;
    std::optional<double> _hideTime;
};
