#pragma once

#include "framework/adv/script/ADVCommandBase.h"
#include "framework/adv/script/ADVCommandParams.h"

#include <filesystem>
#include <set>

// Reads every script of the content as the game would, and tells what is wrong, each with its file and line: what does
// not parse, names that nobody has, and messages that do not fit the window.
class StoryCheck {
public:
    // The second file has the names of all motions and moods, one on each line.
    StoryCheck(std::filesystem::path content, const std::filesystem::path& motionsAndMoods);

    std::vector<std::string> Run();

private:
    // One script with what it includes.
    struct Script {
        std::set<std::string> scenes;
        std::set<std::string> objects; // names that its commands have given
        std::set<std::string> backdrops;
        std::set<std::string> voices;
    };

    void CheckScript(const std::string& name);
    void CheckBlocks();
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
    std::string _place; // of what the engine complains about
    std::vector<std::string> _mistakes;
};
