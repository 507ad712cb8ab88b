using System.Numerics;
using Tarvo.Data.Container;
using Tarvo.Presenter.Home;

namespace Tarvo.View.Home;

/// <summary>The layer of the seals, in world units.</summary>
public sealed class HomeSealsView : BaseView
{
    /// <summary>The origin of the seals' positions: above the centre of the background, since buttons cover its lower edge.</summary>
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
