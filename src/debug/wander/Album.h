#pragma once

#include "engine/graphics/Bitmap.h"
#include "engine/scene/Component.h"

#include <filesystem>
#include <map>
#include <optional>
#include <set>

// Keeps a picture of each screen and popup, and lists the texts on them that are cut off. What nobody leaves alone
// until it has come to rest is pictured as late as it is seen.
class Album : public Owner {
public:
    explicit Album(std::filesystem::path folder);
    ~Album();

private:
    std::string NameOfShown();
    void WritePicture();
    void Turn();
    void Follow();
    void LookBeforeChange();
    void Keep(double age);
    void ListTextsCutOff();
    std::filesystem::path FileOf(const std::string& name) const { return _folder / (name + ".png"); }

    std::filesystem::path _folder;
    std::vector<Ref<Component>> _popups; // newest last
    std::string _shown;
    std::optional<Bitmap> _picture;      // of what is shown; writing takes longer than drawing
    double _shownSince = 0;              // or since input was last blocked
    std::map<std::string, double> _ages; // for how long each had been there when it was pictured
    std::set<std::string> _cutOff;
};
