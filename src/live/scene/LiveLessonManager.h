#pragma once

class CameraAdjuster;
struct ChartLessonMaster;

namespace Engine {
class CanvasGroup;
class Label;
class Texture;
class TextureImage;
} // namespace Engine

// What a chart's lesson says and shows, bar by bar. A row without a text closes it.
class LiveLessonManager : public Component {
public:
    Task<> InitializeAsync(int chartId);
    // It moves on by one row at most.
    void UpdateView(int measureIndex);

protected:
    // A paused lesson keeps quiet: its words would show through the settings.
    void Update() override;

private:
    struct Page {
        const ChartLessonMaster* Row;
        std::vector<std::shared_ptr<Texture>> Pictures; // by slot, with gaps
    };

    static Task<Page> LoadPageAsync(const ChartLessonMaster* row);
    void Show(const Page& page);

    // Named by the place of use.
    Wired<CameraAdjuster> _cameraAdjuster{this, "_cameraAdjuster", Optional};
    // Each lights up a part of the desk for as long as its picture is shown.
    Wired<Node[]> _highlights{this, "_highlights", Optional};
    Setting<std::vector<std::string>> _highlightPictures{this, "_highlightPictures"};
    Wired<CanvasGroup> _group{this, "_group"};
    Wired<Label> _text{this, "_text"};
    Wired<TextureImage[]> _images{this, "_images"};
    std::deque<Page> _pages;
};
