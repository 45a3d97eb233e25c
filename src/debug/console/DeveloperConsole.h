#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/TextField.h"

// A line in which a developer opens links, delivers push messages, moves the clock and talks to the server.
// F1 shows and hides it.
class DeveloperConsole : public Component {
protected:
    void OnWake() override;
    void UpdateEarly() override;

private:
    void Submit(const std::string& line);
    // Gives the answer. Throws for what cannot be done.
    std::string Run(std::string_view line);

    Wired<Node> _panel{this, "_panel"};
    Wired<TextField> _field{this, "_field"};
    Wired<Label> _answer{this, "_answer"};
};
