#pragma once

class Note;

// The line between two notes that are due at the same time. Its picture is one unit long, and is stretched until it
// reaches from note to note. The line is destroyed as soon as one of the notes is.
class DoubleLine : public Component {
public:
    Ref<Note> Target1;
    Ref<Note> Target2;

protected:
    void UpdateLate() override;

private:
    // Distant lines are drawn thicker, because they could not be seen otherwise. For each unit between the judgement
    // line and this line, the thickness grows by this share.
    Setting<float> _growth{this, "_growth"};
};
