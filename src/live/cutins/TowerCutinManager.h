#pragma once

#include "engine/graphics/world/Sprite.h"
#include "engine/motion/ClipPlayer.h"
#include "live/cutins/LiveCutinManagerBase.h"

// The cut-ins of a tower, where every card of the deck fires once: its illustration, and one line.
class TowerCutinManager : public LiveCutinManagerBase {
public:
    // Who comes several times in a row talks with herself, from the first place on. Who comes alone has the last word.
    static std::vector<int> SlotsOf(const std::vector<int>& characterIds);

    Task<> InitializeAsync(Cards cards) override;
    // Shows the next card of the deck, which is the one that fires. Nothing after the last.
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
