using Tarvo.Data.Container;
using static Tarvo.Shared.CustomButton;

namespace Tarvo.Shared;

/// <summary>A toggle that plays sounds and shows one of two objects.</summary>
public class CustomToggle : Toggle
{
    public SE_TYPE OnSeTypeValue { get; set; }
    public SE_TYPE OffSeTypeValue { get; set; }

    /// <summary>The sound of any change while <see cref="Disable"/> is set.</summary>
    public SE_TYPE DisableSeTypeValue { get; set; }
    public AudioSource? Audio { get; set; }
    public SystemSEData? SEData { get; set; }
    public SceneObject? OnGameObject { get; set; }
    public SceneObject? OffGameObject { get; set; }

    /// <summary>Whether the toggle looks locked: its value still changes, but the objects don't.</summary>
    public bool Disable { get; set; }
    public bool SEMute { get; set; }

    public static AudioSource? GetAudioSource(SceneObject? parent) => CustomButton.GetAudioSource(parent);

    protected override void OnStarted()
    {
        ValueObservable
            .Skip(1)
            .Subscribe(isOn =>
            {
                PlaySE(isOn);
                SwitchGameObject(isOn);
            })
            .AddTo(this);
        SwitchGameObject(IsOn);
    }

    void PlaySE(bool isOn)
    {
        // When another toggle of the group takes over, only that one plays a sound.
        if (SEMute || (!isOn && Group?.Current is not null))
            return;
        var type =
            Disable ? DisableSeTypeValue
            : isOn ? OnSeTypeValue
            : OffSeTypeValue;
        if (type != SE_TYPE.NONE)
            SystemSound.Play(Audio ??= GetAudioSource(Object.Parent), SEData, type);
    }

    public void SwitchGameObject(bool isOn)
    {
        if (Disable)
            return;
        if (OnGameObject is not null)
            OnGameObject.Active = isOn;
        if (OffGameObject is not null)
            OffGameObject.Active = !isOn;
    }
}
