#pragma once

class Note;

// The bar that joins two notes of the same moment. It is one unit long, and goes when either of them does.
class DoubleLine : public Component {
public:
    Ref<Note> Target1;
    Ref<Note> Target2;

protected:
    void UpdateLate() override;

private:
    // By which share it thickens for each unit up the lane, so that it does not vanish far away.
    Setting<float> _growth{this, "_growth"};
};
