using System.Numerics;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A progress bar for long waits, with two travellers who walk along it.</summary>
sealed class TravelBar : Component
{
    /// <summary>The bars on the stage.</summary>
    sealed class Register
    {
        public List<TravelBar> Bars { get; } = [];
    }

    readonly Gauge _gauge = Ui.Gauge(0, Palette.Gold);
    readonly SceneObject _travellers = new("Travellers");

    /// <param name="walks">False for the short waits between screens, since figures that move have to be painted first.</param>
    public TravelBar(bool walks = true)
    {
        _gauge.Place.Stretch();
        _travellers.Place.Pin(0, 1).At(0, 26);
        _travellers.Place.Pivot = new Vector2(.5f, 0);
        Component friend = walks ? Walker(new LiveFigure(Cast.Pukuri, 76)) : Ui.Figure(Cast.Pukuri, 76);
        Component hero = walks ? Walker(new LiveFigure(Cast.Haruno, 150)) : Ui.Figure(Cast.Haruno, 150);
        friend.Place.At(-110, 0);
        _travellers.Put(friend, hero);
        this.Put(_gauge.Put(_travellers));
    }

    /// <summary>Whether the player can see a progress bar.</summary>
    public static bool IsInSight =>
        Stage.Current.Shared.Get<Register>().Bars.Exists(static bar => bar.IsLive && CanvasGroup.AlphaAt(bar.Object) > 0);

    protected override void OnCreated() => Stage.Current.Shared.Get<Register>().Bars.Add(this);

    protected override void OnDestroyed() => Stage.Current.Shared.Get<Register>().Bars.Remove(this);

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get => _gauge.Value;
        set
        {
            _gauge.Value = value;
            _travellers.Place.AnchorMin = _travellers.Place.AnchorMax = new Vector2(_gauge.Value, 1);
        }
    }

    static Character Walker(LiveFigure figure)
    {
        var walker = new Character(new FigureArt(figure)) { TakesHits = false, IgnoresTimeScale = true };
        return walker.With(new LiveMotion("move"));
    }
}
