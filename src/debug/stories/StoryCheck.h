#pragma once

#include "framework/adv/script/ADVCommandBase.h"
#include "framework/adv/script/ADVCommandParams.h"

#include <filesystem>
#include <set>

// Loads every story script of the content as the game would, and lists the mistakes, such as lines that cannot be
// parsed, names that do not exist, and messages that are too long for their window. Each mistake is listed with its
// file, and with its line unless it concerns the whole file.
class StoryCheck {
public:
    // `content` is the folder with the source files of the content, normally content/. `motionsAndMoods` is a file with
    // the names of all motions and moods, one on each line.
    StoryCheck(std::filesystem::path content, const std::filesystem::path& motionsAndMoods);

    std::vector<std::string> Run();

private:
    // What one script contains, together with the scripts that it includes.
    struct Script {
        std::set<std::string> scenes;
        std::set<std::string> objects; // the names of what its commands create
        std::set<std::string> backdrops;
        std::set<std::string> voices;
    };

    void CheckScript(const std::string& name);
    void CheckEnds();
    void CheckCovers(const Orvel::ADV::ADVCommandList& scene);
    void CheckOpeningMusic(const Orvel::ADV::ADVCommandList& scene);
    void CheckCommand(const Orvel::ADV::ADVCommandBase& command, Script& script);
    void CheckValues(const Orvel::ADV::ADVCommandBase& command, const std::string& name, Script& script);
    void CheckEpisodes(const std::set<std::string>& scripts);

    bool IsMotionList(const std::string& text) const;
    bool IsBackdrop(const std::string& name) const;
    bool IsMusic(const std::string& name) const;
    static bool IsModel(const std::string& name);

    void Report(const std::string& place, const std::string& mistake);

    std::filesystem::path _content;
    std::set<std::string> _faces;
    std::set<std::string> _soundEffects;
    std::set<std::string> _withVoices;
    std::set<std::string> _notLoaded; // scripts that cannot be loaded, or have no scene "Main"
    std::string _place;               // the file, or the file and line, that is being checked
    std::vector<std::string> _mistakes;
};
