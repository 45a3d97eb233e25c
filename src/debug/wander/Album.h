#pragma once

#include "engine/graphics/Bitmap.h"
#include "engine/scene/Component.h"

#include <filesystem>
#include <map>
#include <optional>
#include <set>

// Keeps a picture of each screen and popup that the game shows, and lists the texts on them that are cut off. The
// picture is taken once everything has faded in, or right before the screen or popup goes, if that comes first.
class Album : public Owner {
public:
    explicit Album(std::filesystem::path folder);
    ~Album();

private:
    std::string NameOfShown();
    void WritePicture();
    void OnShownChanged();
    void TakePictureAtRest();
    void TakePictureBeforeChange();
    void TakePicture(double seconds);
    void ListTextsCutOff();
    std::filesystem::path FileOf(const std::string& name) const { return _folder / (name + ".png"); }

    std::filesystem::path _folder;
    std::vector<Ref<Component>> _popups; // the newest is last
    std::string _shown;
    // of _shown; written to a file only when that closes, because writing is slow
    std::optional<Bitmap> _picture;
    double _shownSince = 0;                      // when _shown appeared, or when input was last blocked
    std::map<std::string, double> _secondsShown; // how many seconds each had been shown when its picture was taken
    std::set<std::string> _cutOff;
};
