#pragma once

class CameraAdjuster;
struct ChartLessonMaster;

namespace Engine {
class CanvasGroup;
class Label;
class Texture;
class TextureImage;
} // namespace Engine

// Shows the texts and pictures of a chart's lesson, each from a certain bar of the song on. A row without a text hides
// the view.
class LiveLessonManager : public Component {
public:
    Task<> InitializeAsync(int chartId);
    // Shows the next row if its bar has been reached. Each call goes on by one row at most.
    void UpdateView(int measureIndex);

protected:
    // Hides the view while the live is paused, otherwise its text would be visible through the settings.
    void Update() override;

private:
    struct Page {
        const ChartLessonMaster* Row;
        std::vector<std::shared_ptr<Texture>> Pictures; // by slot; null where there is none
    };

    static Task<Page> LoadPageAsync(const ChartLessonMaster* row);
    void Show(const Page& page);

    // Set by the layout that contains this one.
    Wired<CameraAdjuster> _cameraAdjuster{this, "_cameraAdjuster", Optional};
    // Each highlight lights up a part of the DJ's desk while its picture is shown. _highlightPictures has the name of
    // that picture at the same index.
    Wired<Node[]> _highlights{this, "_highlights", Optional};
    Setting<std::vector<std::string>> _highlightPictures{this, "_highlightPictures"};
    Wired<CanvasGroup> _group{this, "_group"};
    Wired<Label> _text{this, "_text"};
    Wired<TextureImage[]> _images{this, "_images"};
    std::deque<Page> _pages;
};
