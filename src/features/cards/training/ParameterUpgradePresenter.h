#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "features/cards/training/UpgradePresenterBase.h"
#include "ui/gauges/ExpDiffModel.h"

class CharacterRankView;
class Gauge;
class Tab;
struct CharacterMaster;
struct ParameterLevelMaster;

// The screen that raises one of the three parameters of a character, for all of the character's cards. The character's
// rank sets the limit.
class ParameterUpgradePresenter : public UpgradePresenterBase {
public:
    using UpgradePresenterBase::InitializeAsync;

    static Task<> OpenAsync(int characterId, int index);
    Task<> InitializeAsync(const CharacterMaster* character, std::shared_ptr<UpgradeChoice> choice);
    void ChangeIndex(int index);

protected:
    bool CanUseItem(const StockMaster* stock) const override;
    std::shared_ptr<UseItemSelectModel> CreateModel(const UseItemSelectModel::Items& items) const override;
    void UpdateView(int currentValue) override;
    Task<> ExecuteAsync() override;

private:
    std::string LimitText() const;

    Wired<CharacterRankView> _rankView{this, "_rankView"};
    // The parent node of this text is shown only when the chosen items would raise the parameter to its limit, or when
    // the parameter is there already.
    Wired<Label> _limitText{this, "_limitText"};
    Wired<Tab> _tab{this, "_tab"};
    Wired<Label[]> _parameterTexts{this, "_parameterTexts"};
    Wired<Node[]> _selectedFrames{this, "_selectedFrames"};
    Wired<Gauge> _gauge{this, "_gauge"};
    Wired<Label> _nextLevelRemainingText{this, "_nextLevelRemainingText"};
    Wired<Label> _beforeText{this, "_beforeText"};
    Wired<Label> _afterText{this, "_afterText"};
    Wired<ClipPlayer> _animationNoLevelUp{this, "_animationNoLevelUp"};
    Wired<ClipPlayer[]> _animations{this, "_animations"};

    const CharacterMaster* _character = nullptr;
    const ParameterLevelMaster* _limitLevel = nullptr;
    int _index = 0;
    std::optional<ExpDiffModel> _diffModel; // empty until a parameter is chosen
};
