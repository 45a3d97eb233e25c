#pragma once

#include "engine/widgets/Button.h"
#include "live/ChartModel.h"

struct MusicMaster;

// Switches a song's live between the stage and its movie. Hidden for songs without a movie.
class MovieModeButton : public Component {
public:
    void SetData(std::shared_ptr<ChartModel> chart);

protected:
    void OnWake() override;

private:
    Task<> ToggleAsync();
    // Downloads the song's movie if it is missing and the player agrees. Returns whether the movie is on the device
    // afterwards.
    static Task<bool> OfferDownloadAsync(const MusicMaster* music);
    static Task<> ExplainLockAsync(const MusicMaster* music);

    Wired<Button> _button{this, "_button"};
    Wired<Node> _movieOnObject{this, "_movieOnObject"};
    Wired<Node> _movieOffObject{this, "_movieOffObject"};
    std::shared_ptr<ChartModel> _chart;
};
