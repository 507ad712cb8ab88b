/*
 * Builds a square of 44 with the ability's icon stretched over it and the level pinned near a
 * corner, then fills both from the master.
 */
namespace Tarvo.View;

/// <summary>An active ability at a glance: its sign and its level.</summary>
public sealed class SimpleAbilityIconView : BaseView
{
    const float Size = 44;

    readonly Image _iconImage = new() { TakesHits = false };
    readonly Label _levelText = Ui.Text(Type.Tag);

    public SimpleAbilityIconView()
    {
        _iconImage.Place.Stretch();
        _levelText.Place.Pin(1, 0).At(8, -8).Sized(30, 28);
        this.Put(_iconImage, _levelText).Sized(Size, Size).Wide(Size).High(Size);
    }

    public void Initialize(ActiveAbilityMaster master)
    {
        _levelText.Text = $"{master.Level}";
        // Not awaited, so the level is set without waiting for the icon.
        SetImage(_iconImage, master.IconName).Forget();
    }
}
