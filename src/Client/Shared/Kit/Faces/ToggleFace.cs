namespace Tarvo.Kit;

/// <summary>The base of what toggles look like. The value may also change without notification, so it is checked in each frame.</summary>
abstract class ToggleFace(Toggle toggle) : Graphic
{
    bool? _shown;
    bool _locked;
    float _scale = 1;

    protected bool IsOn => _shown ?? toggle.IsOn;

    protected virtual bool FadesWhenLocked => true;

    /// <summary>Called when the value has changed. The first change since the toggle was enabled is shown without an animation.</summary>
    protected abstract void ShowValue(bool isOn, bool isFirst);

    protected override void OnEnabled()
    {
        _shown = null;
        Look();
    }

    protected override void OnAfterFrame() => Look();

    void Look()
    {
        var isOn = toggle.IsOn;
        if (isOn != _shown)
        {
            var isFirst = _shown is null;
            _shown = isOn;
            ShowValue(isOn, isFirst);
            Repaint();
        }
        if (Hover.ScaleOf(toggle) is var scale && scale != _scale)
            Place.LocalScale = new(_scale = scale, scale, 1);
        // As with buttons, a lock of the whole dialog doesn't show.
        if (_locked == toggle.Interactable)
        {
            _locked = !toggle.Interactable;
            Alpha = _locked && FadesWhenLocked ? .55f : 1;
        }
    }
}
