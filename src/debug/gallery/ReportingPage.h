#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

// A page of the gallery with a line at its bottom that tells what its widgets have said last.
class ReportingPage : public Component {
protected:
    void Report(std::string_view text);

private:
    Wired<Label> _report{this, "_report"};
};
