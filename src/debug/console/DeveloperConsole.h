#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/TextField.h"

// A command line for developers. It opens links, delivers push messages, moves the clock and sends commands to the
// server. F1 shows and hides it.
class DeveloperConsole : public Component {
protected:
    void OnWake() override;
    void UpdateEarly() override;

private:
    void Submit(const std::string& line);
    // Carries out a command, and returns the answer to show. Throws when the command is not possible.
    std::string Run(std::string_view line);

    Wired<Node> _panel{this, "_panel"};
    Wired<TextField> _field{this, "_field"};
    Wired<Label> _answer{this, "_answer"};
};
