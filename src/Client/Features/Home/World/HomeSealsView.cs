using System.Numerics;
using Tarvo.Data.Container;
using Tarvo.Presenter.Home;

namespace Tarvo.View.Home;

/// <summary>Where the seals lie, in units of the world.</summary>
public sealed class HomeSealsView : BaseView
{
    /// <summary>What places are measured from: above the middle of the background, because the buttons take its lower edge.</summary>
    public static readonly Vector2 Origin = new(0, .6f);

    static readonly ObjectTemplate _sealPrefab = ObjectTemplate.Of<HomeSealPresenter>();

    readonly AudioSource _audioSource = new() { Group = AudioMixer.Main.Se, PlayOnEnabled = false };

    public HomeSealsView()
    {
        Place.LocalScale = new Vector3(HomeWorld.UnitsPerWorld);
        Place.AnchoredPosition = Origin * HomeWorld.UnitsPerWorld;
        this.With(_audioSource);
    }

    public HomeSealPresenter CreateSeal() => vInstantiate(_sealPrefab, Object).Get<HomeSealPresenter>()!;

    public void PlaySelectSound() => _audioSource.PlayOneShot(SystemSounds.Data.GetSeData(SystemSEData.Kind.SELECT));
}
