using System.Globalization;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

/// <summary>Plays a timeline over one slot for each pick. The stage is hidden until then.</summary>
public abstract class LineUpView : BaseView
{
    TimelinePlayer? _playableDirector;
    IReadOnlyList<Animator> _packages = [];

    protected LineUpView() => Place.Stretch();

    TimelinePlayer Director => _playableDirector ?? throw new InvalidOperationException("The line-up has no stage.");

    public Observable<Unit> OnStoppedDirector => Director.Stopped;
    public float DirectorTime => Director.Elapsed;

    /// <param name="director">The timeline on the root of the stage.</param>
    /// <param name="packages">The slots. Each has its own parent, which the timeline moves.</param>
    protected void SetStage(TimelinePlayer director, IReadOnlyList<Animator> packages)
    {
        (_playableDirector, _packages) = (director, packages);
        director.Object.Active = false;
    }

    public void Skip(float time) => Director.Elapsed = time;

    public void Play()
    {
        Director.Object.Active = true;
        Director.PlayFromStart();
    }

    public void PauseDirector(bool isPause)
    {
        if (isPause)
            Director.Pause();
        else
            Director.Resume();
    }

    public void ApplyPickItems(IReadOnlyList<RewardItemForEffectWrap> picks)
    {
        foreach (var (package, pick) in _packages.Zip(picks))
        {
            package.Object.Parent!.Active = true;
            GachaPackages.Show(package.Object, pick.visualRareType(false));
            Fire(package, GachaPackages.On, pick);
        }
    }

    /// <summary>Packages that turn out to be rarer play their promotion; the others fade for a moment.</summary>
    /// <returns>Whether any package is promoted.</returns>
    public bool Promotion(IReadOnlyList<RewardItemForEffectWrap> picks)
    {
        if (!picks.Any(IsPromoted))
            return false;
        foreach (var (package, pick) in _packages.Zip(picks))
            Fire(package, IsPromoted(pick) ? GachaPackages.ToGod : GachaPackages.AlphaOn, pick);
        this.PlaySound("rainbow").Forget();
        return true;
    }

    static bool IsPromoted(RewardItemForEffectWrap pick) => pick.visualRareType(false) != pick.visualRareType(true);

    static void Fire(Animator package, string format, RewardItemForEffectWrap pick) =>
        package.SetTrigger(string.Format(CultureInfo.InvariantCulture, format, pick.visualRareType(false)));
}
