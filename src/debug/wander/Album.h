#pragma once

#include "engine/graphics/Bitmap.h"
#include "engine/scene/Component.h"

#include <filesystem>
#include <map>
#include <optional>
#include <set>

// Takes a picture of each screen and popup that the game shows, and lists the texts on them that are cut off. A picture
// is taken when everything has faded in, or earlier if the screen or popup closes before that.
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
    // the newest picture of _shown; written to a file only when another screen or popup is shown, because writing is
    // slow and a better picture may follow
    std::optional<Bitmap> _picture;
    double _shownSince = 0; // the later of two moments: when _shown appeared, and when input was last blocked
    // the name of each screen or popup, and about how many seconds it had been visible when its picture was taken, at
    // most RestSeconds
    std::map<std::string, double> _secondsShown;
    std::set<std::string> _cutOff;
};
