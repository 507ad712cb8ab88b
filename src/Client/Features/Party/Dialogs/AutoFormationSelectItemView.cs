/*
 * Draws one option as a toggle that fills a box of 150 by 64, with a badge pinned to a corner. Its
 * presenter passes label, state and group through Initialize, may add a sign in front of the
 * label, and then listens to ToggleChangedObservable.
 */
using Tarvo.Data.Enum;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>One of several options, with a badge if it is recommended.</summary>
public sealed class AutoFormationSelectItemView : BaseView
{
    public const float Height = 64;

    readonly CustomToggle _toggle = Ui.Chip("");
    readonly Badge _recommendBadge = Ui.Badge();

    public AutoFormationSelectItemView()
    {
        _toggle.Get<ChipFace>()!.IsRadio = false;
        _toggle.Place.Stretch();
        _recommendBadge.Place.Pin(1, 1).At(12, 30);
        this.Put(_toggle, _recommendBadge).Sized(150, Height);
    }

    public Observable<bool> ToggleChangedObservable => _toggle.ValueObservable;

    public void Initialize(string tabName, bool isOn, RecommendType recommendType, ToggleGroup group)
    {
        _toggle.Get<ChipFace>()!.Text = tabName;
        _toggle.Group = group;
        // Sets the starting state silently, so that observers don't take it for a choice by the
        // player.
        _toggle.SetWithoutNotify(isOn);
        SetRecommendObject(recommendType);
    }

    /// <summary>Shows the icon of an element or a type of seals in front of the text.</summary>
    public void SetSign(Component sign)
    {
        // The sign is 40 high and starts at 12, which centres it in the Height of 64 (12 + 40 +
        // 12). The indent then moves the label out of its way.
        _toggle.Put(sign.Spot(14, 12, 40, 40));
        _toggle.Get<ChipFace>()!.Indent = 52;
    }

    public void SetRecommendObject(RecommendType type) =>
        _recommendBadge.Text = type switch
        {
            RecommendType.BEST => "おすすめ",
            RecommendType.BETTER => "有利",
            _ => "",
        };

    public void SetInteractable(bool on) => _toggle.Interactable = on;
}
