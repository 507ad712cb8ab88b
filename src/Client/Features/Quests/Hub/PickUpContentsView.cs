using Mirel.Engine;
using Tarvo.Shared;

namespace Tarvo.View.QuestList;

/// <summary>Up to three large pictures side by side.</summary>
public sealed class PickUpContentsView : BaseView
{
    const int Most = 3;
    const float Height = 500;

    readonly HorizontalGroup _buttons = Ui.Row();

    public PickUpContentsView()
    {
        _buttons.Spacing = 32;
        _buttons.Place.Stretch();
        this.Put(_buttons);
    }

    public void Clear() => _buttons.Object.DestroyChildren();

    /// <returns>None when there is no more room.</returns>
    public PickUpContentView? CreateButton()
    {
        if (_buttons.Object.Children.Count >= Most)
        {
            Log.Info("ボタンの生成に失敗しました:4つ以上のピックアップコンテンツは表示できません");
            return null;
        }
        return ObjectTemplate.Of<PickUpContentView>().Copy<PickUpContentView>(_buttons.Object);
    }

    /// <summary>The fewer, the larger.</summary>
    public void CheckButtonCount()
    {
        var buttons = _buttons.Object.Children;
        if (buttons.Count == 0)
            Log.Info("ピックアップコンテンツがありません");
        foreach (var button in buttons)
            button.Place.Sized(
                buttons.Count switch
                {
                    1 => 1240,
                    2 => 870,
                    _ => 576,
                },
                Height
            );
    }
}
