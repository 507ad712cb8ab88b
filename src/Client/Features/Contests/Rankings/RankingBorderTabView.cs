/*
 * Wraps a toggle that is created only in Initialize, when its text is known, so the observable
 * can't be used before that.
 */
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A tab that is named after a rank.</summary>
public sealed class RankingBorderTabView : BaseView
{
    public const float Width = 200;

    CustomToggle _borderToggle = null!;

    public RankingBorderTabView() => this.Wide(Width).FillAcross();

    public Observable<bool> OnBorderToggleObservable => _borderToggle.Changed;

    public void Initialize(string borderText, bool isOn, ToggleGroup? toggleGroup)
    {
        this.Put(_borderToggle = Ui.Tab($"{borderText}位").Placed(static p => p.Stretch()));
        // Set without notice, so that building a tab doesn't look like a choice by the player.
        _borderToggle.SetWithoutNotify(isOn);
        _borderToggle.Group = toggleGroup;
    }
}
