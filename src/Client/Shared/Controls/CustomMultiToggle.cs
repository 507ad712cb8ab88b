namespace Tarvo.Shared;

/// <summary>A button that shows one of several objects and steps to the next at each release.</summary>
public class CustomMultiToggle : CustomButton
{
    int _toggleIndex;

    public List<SceneObject?> ToggleObjects { get; } = [];

    public int ToggleIndex
    {
        get => _toggleIndex;
        set
        {
            _toggleIndex = value;
            UpdateData();
        }
    }

    /// <summary>Sends the current index, then each change, checked once per frame.</summary>
    public Observable<int> OnChangeToggleIndexAsObservable => Watch.Value(() => _toggleIndex).TakeUntil(Gone);

    protected void UpdateData()
    {
        if (ToggleObjects.Count == 0)
            return;
        _toggleIndex %= ToggleObjects.Count;
        for (var i = 0; i < ToggleObjects.Count; i++)
            if (ToggleObjects[i] is { } shown)
                shown.Active = i == _toggleIndex;
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        if (!e.IsCutOff)
            ToggleIndex = ToggleObjects.Count == 0 ? _toggleIndex + 1 : (_toggleIndex + 1) % ToggleObjects.Count;
    }
}
