namespace Tarvo.Kit;

/// <summary>How a toggle shows whether it is on. The value may also change silently, so it is looked at before each picture.</summary>
abstract class ToggleFace(Toggle toggle) : Graphic
{
    bool? _shown;
    bool _locked;
    float _scale = 1;

    protected bool IsOn => _shown ?? toggle.IsOn;

    protected virtual bool FadesWhenLocked => true;

    /// <summary>Shows a change; the first one of a life at once, later ones may take their time.</summary>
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
        // As with buttons, a lock of the whole dialog isn't seen.
        if (_locked == toggle.Interactable)
        {
            _locked = !toggle.Interactable;
            Alpha = _locked && FadesWhenLocked ? .55f : 1;
        }
    }
}
