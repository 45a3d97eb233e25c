#pragma once

#include "engine/streams/Property.h"
#include "ui/score/ScoreViewTypeContainer.h"

class MusicSelectToggleButton;
struct MusicSelectSaveData;

// Switches between score and technical score, which the live pass allows. Without that it is absent and says Score.
class ScoreToggleButton : public ScoreViewTypeContainer {
public:
    // Whoever holds the save data hands it in, for a second copy would undo what the first one saves.
    void Initialize(bool isEnabled, std::shared_ptr<MusicSelectSaveData> saveData = nullptr);
    // Enabled when the player has the pass.
    Task<> InitializeAsync(std::shared_ptr<MusicSelectSaveData> saveData = nullptr);

    ScoreViewType CurrentType() const override { return _currentType.Get(); }
    // The present type, then its changes.
    const Stream<ScoreViewType>& OnChange() const { return _currentType; }

private:
    void Render();

    Wired<MusicSelectToggleButton> _button{this, "_button"};
    Property<ScoreViewType> _currentType;
    std::shared_ptr<MusicSelectSaveData> _saveData;
};
