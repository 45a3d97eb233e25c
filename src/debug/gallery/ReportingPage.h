#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

// The base of gallery pages that have a line of text at the bottom. It shows what the page has reported last, such as a
// click.
class ReportingPage : public Component {
protected:
    void Report(std::string_view text);

private:
    Wired<Label> _report{this, "_report"};
};
