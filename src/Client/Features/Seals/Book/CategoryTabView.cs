using Tarvo.Art;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View.SealPictorialBook;

/// <summary>A tab at the edge of the album: coloured, or of the same paper as the pages while it is open.</summary>
public sealed class CategoryTabView : BaseView
{
    public const float Width = 190;
    public const float Height = 116;

    readonly CustomToggle _toggle = new() { OnSeTypeValue = CustomButton.SE_TYPE.SELECT };
    readonly Label _labelOn = Ui.Text(Type.Heading with { Size = 24, Color = Palette.CoralDeep });
    readonly Label _labelOff = Ui.Text(Type.Heading with { Size = 24 });

    /// <param name="hue">The tab's index, which decides its colour.</param>
    public CategoryTabView(int hue, ToggleGroup group)
    {
        (_toggle.OnGameObject, _toggle.OffGameObject) = (Face(BookArt.Tab(hue, true), _labelOn), Face(BookArt.Tab(hue, false), _labelOff));
        _toggle.Put(_toggle.OffGameObject, _toggle.OnGameObject).Group = group;
        _toggle.Responsive().Place.Stretch();
        this.Put(_toggle).Room(Width, Height);
        SetIsOnWithoutNotify(false);
    }

    static SceneObject Face(Sticker paper, Label label)
    {
        paper.TakesHits = true;
        paper.Place.Stretch();
        return paper.Put(label.Spot(56, 0, Width - 64, Height));
    }

    /// <summary>Sends the current value, then every change.</summary>
    public Observable<bool> ToggleObservable => _toggle.ValueObservable;

    public void Initialize(string label) => _labelOn.Text = _labelOff.Text = label;

    public void SetIsOnWithoutNotify(bool isOn)
    {
        _toggle.SetWithoutNotify(isOn);
        _toggle.SwitchGameObject(isOn);
    }
}
