/*
 * Lays out the pause button, the two toggles and the quest buff's star, and passes clicks on as
 * observables. It decides nothing itself: its user subscribes to the observables and sets the
 * toggles through methods that raise no click.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

public sealed class ConfigView : BaseView
{
    readonly CustomButton _pauseButton = Ui.IconButton(Sign.Pause);
    readonly CustomToggle _accelToggle = BattleArt.Toggle("×1.5", 112, 76);
    readonly CustomToggle _autoSpecialAbilityToggle = BattleArt.Toggle("オート", 136, 76);
    readonly Sticker _questBuff = Ui.Glyph(Sign.Star, 52, Palette.Gold);

    public ConfigView()
    {
        Place.Sized(420, 76);
        // Everything is pinned to the right edge and placed leftwards. The speed toggle takes 100
        // to 212, which leaves 24 before the next at 236; that one ends at 372, 16 before the
        // star.
        _pauseButton.Place.Pin(1, .5f);
        _accelToggle.Place.Pin(1, .5f).At(-100, 0);
        _autoSpecialAbilityToggle.Place.Pin(1, .5f).At(-236, 0);
        _questBuff.Place.Pin(1, .5f).At(-388, 0);
        this.Put(
            _questBuff.Named("QuestBuff").Hidden(),
            _autoSpecialAbilityToggle.Named("Auto"),
            _accelToggle.Named("Speed"),
            _pauseButton.Named("Pause")
        );
    }

    public Observable<Unit> OnClickPauseButton => _pauseButton.Clicked;
    public Observable<bool> OnClickAccelToggle => _accelToggle.ValueObservable;
    public Observable<bool> OnClickAutoSpecialAbilityToggle => _autoSpecialAbilityToggle.ValueObservable;

    public void Initialize(bool accel, bool autoSpecialAbility)
    {
        SetAccelToggleIsOnWithoutNotify(accel);
        SetAutoSpecialAbilityToggleIsOnWithoutNotify(autoSpecialAbility);
    }

    public void SetAccelToggleIsOnWithoutNotify(bool isOn) => Set(_accelToggle, isOn);

    public void SetAutoSpecialAbilityToggleIsOnWithoutNotify(bool isOn) => Set(_autoSpecialAbilityToggle, isOn);

    /// <summary>
    /// Both calls need the same value, so that the toggle's state and the objects it switches
    /// agree.
    /// </summary>
    static void Set(CustomToggle toggle, bool isOn)
    {
        toggle.SetWithoutNotify(isOn);
        toggle.SwitchGameObject(isOn);
    }

    public void ShowQuestBuff(bool isShow) => _questBuff.Object.Active = isShow;
}
