#pragma once

class Note;

// The line between two notes that are due at the same time. Its picture is one unit long, and scaled to the distance.
// The line is destroyed when either of the notes is.
class DoubleLine : public Component {
public:
    Ref<Note> Target1;
    Ref<Note> Target2;

protected:
    void UpdateLate() override;

private:
    // How much thicker the line is drawn for each unit of distance, as a share of its thickness. Otherwise it could not
    // be seen far away.
    Setting<float> _growth{this, "_growth"};
};
