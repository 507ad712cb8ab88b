/*
 * Shows a category's tab as two stacked images of one sprite: a larger one while selected and a
 * smaller, tinted one otherwise. Show follows the toggle's value, so a tap and Select both update
 * the picture without a further call.
 */
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A plate that is dim unless its category is selected.</summary>
public sealed class EXBossQuestCategoryTabView : BaseView
{
    readonly ExBossShareAssets _exBossShareAssets = new();
    readonly CustomToggle _toggle = new() { OnSeTypeValue = CustomButton.SE_TYPE.SELECT };
    readonly Image _onImage = new();
    readonly Image _offImage = new() { Color = Palette.Haze.Light(.55f) };

    public EXBossQuestCategoryTabView()
    {
        this.Put(_toggle.Put(_offImage.Sized(180, 65), _onImage.Sized(211, 76)).Sized(211, 76)).Sized(211, 76);
        _toggle.Responsive().ValueObservable.Subscribe(Show);
    }

    public Observable<bool> OnToggleObservable => _toggle.Changed;

    public void Initialize(bool isOn, ToggleGroup toggleGroup, int index)
    {
        _onImage.Sprite = _offImage.Sprite = _exBossShareAssets.GetExBossTabSprite(index);
        _toggle.IsOn = isOn;
        // Joins the group only after its state is set, so the line above acts on this toggle
        // alone.
        _toggle.Group = toggleGroup;
    }

    public void Select() => _toggle.IsOn = true;

    void Show(bool isOn) => (_onImage.Object.Active, _offImage.Object.Active) = (isOn, !isOn);
}
