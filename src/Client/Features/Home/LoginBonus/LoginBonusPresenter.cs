namespace Tarvo.Presenter;

/// <summary>Belongs on the root of a login bonus's picture.</summary>
public sealed class LoginBonusPresenter : BasePresenter
{
    public void SetSEMixerGroup(AudioMixerGroup? group)
    {
        if (Get<AudioSource>() is { } source)
            source.Group = group;
    }
}
