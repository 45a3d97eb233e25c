#pragma once

#include "engine/streams/Property.h"
#include "ui/score/ScoreViewTypeContainer.h"

class MusicSelectToggleButton;
struct MusicSelectSaveData;

// Switches a song list between scores and technical scores, for players with the live pass. For others the button is
// hidden, and the type is always Score.
class ScoreToggleButton : public ScoreViewTypeContainer {
public:
    // A screen that already holds the save data must pass it here. Otherwise the button loads a copy of its own, and
    // each of the two would overwrite what the other has saved.
    void Initialize(bool isEnabled, std::shared_ptr<MusicSelectSaveData> saveData = nullptr);
    // Calls Initialize(), with `isEnabled` true if the player has the live pass.
    Task<> InitializeAsync(std::shared_ptr<MusicSelectSaveData> saveData = nullptr);

    ScoreViewType CurrentType() const override { return _currentType.Get(); }
    // Emits the current type at once, and then every change.
    const Stream<ScoreViewType>& OnChange() const { return _currentType; }

private:
    void Render();

    Wired<MusicSelectToggleButton> _button{this, "_button"};
    Property<ScoreViewType> _currentType;
    std::shared_ptr<MusicSelectSaveData> _saveData;
};
