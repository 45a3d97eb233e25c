#pragma once

#include "app/header/StandardSceneBase.h"
#include "engine/graphics/TextureImage.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/widgets/Button.h"
#include "features/cards/ISingleCardPresenter.h"

class CardStackTrack;
class CardStackView;
class RequiredStockList;

// The screen that stacks a spare copy on a card. When the player has none, a common item can take its place.
class CardStackPresenter : public StandardSceneBase, public ISingleCardPresenter {
public:
    using StandardSceneBase::InitializeAsync;

    Task<> InitializeAsync(std::shared_ptr<Shared::Objects::Card> card) override;

protected:
    std::string BackgroundTexturePath() const override { return "ondemand/background/bg_ex_training.jpg"; }

private:
    Task<> LoadIllustrationAsync();
    void RenderStep();
    Task<> StackAsync();
    Task<> AnimateAsync();

    Wired<CardStackView> _view{this, "_view"};
    Wired<CardStackTrack> _track{this, "_track"};
    Wired<RequiredStockList> _requiredStockList{this, "_requiredStockList"};
    Wired<Button> _executeButton{this, "_executeButton"};
    Wired<ClipPlayer> _animation{this, "_animation"};
    Wired<TextureImage[]> _cardImages{this, "_cardImages"};
    Wired<Graphic> _cardColorImage{this, "_cardColorImage"};
    std::shared_ptr<Shared::Objects::Card> _card; // the object in the player's data, not a copy
    Task<> _illustration;
};
