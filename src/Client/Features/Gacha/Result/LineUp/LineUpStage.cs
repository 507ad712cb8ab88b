using System.Numerics;
using Mirel.Engine;
using Tarvo.Core;

namespace Tarvo.Shared;

/// <summary>What the line-ups are built from: slots that come to their places, a wait for a tap, and light that bursts from all of them.</summary>
sealed class LineUpStage
{
    /// <summary>Seconds until all packets stand in line.</summary>
    public const float Lined = 1.6f;

    const float End = 2.5f;
    const int Columns = 5;

    readonly Image _flash = new() { Alpha = 0, TakesHits = false };
    readonly SceneObject[] _places;
    readonly Action<Place, Vector2, float> _arrive;

    /// <param name="arrive">Puts a packet on its way to its place in the line; the way goes from 0 to 1.</param>
    /// <param name="scenery">Lies behind the packets.</param>
    public LineUpStage(Action<Place, Vector2, float> arrive, params ReadOnlySpan<SceneObject> scenery)
    {
        _arrive = arrive;
        Packages = [.. Enumerable.Range(0, GachaPackages.Slots).Select(static number => GachaPackages.Slot(number).Get<Animator>()!)];
        _places = [.. Packages.Select(static package => new SceneObject("Place") { Active = false }.Put(package))];
        Director = Ui.Layer("LineUp", scenery).Put(_places).Put(_flash.Placed(static p => p.Stretch())).Add(new TimelinePlayer());
        Director.Timeline = new Timeline()
            .Add(new(0, End) { Running = Show })
            .AddTrack(new WaitClickTrack().PauseAt(Lined))
            .Call(0, () => Director.PlaySound("page").Forget())
            .Call(Lined + .1f, () => Director.PlaySound("open").Forget())
            .Until(End);
    }

    public TimelinePlayer Director { get; }
    public IReadOnlyList<Animator> Packages { get; }

    void Show(float time)
    {
        var count = _places.Count(static place => place.ActiveSelf);
        var scale = 1.2f + .5f * Ease.InQuad.At(Math.Clamp((time - Lined) / (End - Lined), 0, 1));
        for (var i = 0; i < count; i++)
        {
            _arrive(_places[i].Place, PlaceOf(i, count), Math.Clamp((time - i * .08f) / .8f, 0, 1));
            _places[i].Place.LocalScale = new(scale, scale, 1);
        }
        _flash.Alpha = Math.Clamp((time - Lined - .3f) / (End - Lined - .3f), 0, 1);
    }

    static Vector2 PlaceOf(int index, int count)
    {
        var columns = Math.Min(count, Columns);
        var rows = (count + Columns - 1) / Columns;
        return new((index % Columns - (columns - 1) / 2f) * 320, 20 - (index / Columns - (rows - 1) / 2f) * 360);
    }
}
