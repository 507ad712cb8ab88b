namespace Tarvo.Presenter;

/// <summary>On the root of a bonus's picture.</summary>
public sealed class LoginBonusPresenter : BasePresenter
{
    public void SetSEMixerGroup(AudioMixerGroup? group)
    {
        if (Get<AudioSource>() is { } source)
            source.Group = group;
    }
}
