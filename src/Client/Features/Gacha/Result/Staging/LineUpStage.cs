using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core;

namespace Tarvo.Shared;

/// <summary>The stage of a line-up: the slots move to their places, wait for a tap, and the packets are torn open.</summary>
sealed class LineUpStage
{
    /// <summary>Seconds until all packets are lined up.</summary>
    public const float Lined = 1.6f;

    const float End = 2.7f;

    /// <summary>How long a packet moves, and how much later the next one starts, in seconds.</summary>
    const float Way = .7f,
        Step = .08f;

    const int Columns = 5;

    readonly Image _dark = GachaBox.Veil("Dark", Palette.Night);
    readonly Image _flash = GachaBox.Veil("Flash", SKColors.White);
    readonly SceneObject[] _places;
    readonly Action<Place, Vector2, float> _arrive;

    /// <param name="arrive">Places a packet on the way to its position in the line. The last argument is its progress, from 0 to 1.</param>
    /// <param name="scenery">Drawn behind the packets.</param>
    public LineUpStage(Action<Place, Vector2, float> arrive, params ReadOnlySpan<SceneObject> scenery)
    {
        _arrive = arrive;
        Packages = [.. Enumerable.Range(0, GachaPackages.Slots).Select(static number => GachaPackages.Slot(number).Get<Animator>()!)];
        _places = [.. Packages.Select(static package => new SceneObject("Place") { Active = false }.Put(package))];
        Director = Ui.Layer("LineUp", _dark).Put(scenery).Put(_places).Put(_flash).Add(new TimelinePlayer());
        Director.Timeline = new Timeline()
            .Add(new(0, End) { Running = Show })
            .AddTrack(new WaitClickTrack().PauseAt(Lined))
            .Sound(0, Director, "page")
            .Sound(Way, Director, "bag")
            .Sound(Lined + .1f, Director, "peel")
            .Sound(Lined + .4f, Director, "open");
    }

    public TimelinePlayer Director { get; }
    public IReadOnlyList<Animator> Packages { get; }

    void Show(float time)
    {
        var count = _places.Count(static place => place.ActiveSelf);
        var scale = (count == 1 ? 2.2f : 1.3f) * (1 + .12f * Share(time, Lined + .3f, End - Lined - .3f));
        for (var i = 0; i < count; i++)
        {
            _arrive(_places[i].Place, PlaceOf(i, count), Share(time, i * Step, Way));
            _places[i].Place.LocalScale = new(scale, scale, 1);
            GachaPackages.Tear(Packages[i].Object, Share(time, Lined + .1f + i * .035f, .4f));
        }
        _dark.Alpha = .4f * Share(time, 0, .4f);
        _flash.Alpha = Ease.InQuad.At(Share(time, End - .35f, .35f));
    }

    static float Share(float time, float start, float length) => Math.Clamp((time - start) / length, 0, 1);

    static Vector2 PlaceOf(int index, int count)
    {
        var columns = Math.Min(count, Columns);
        var rows = (count + Columns - 1) / Columns;
        return new((index % Columns - (columns - 1) / 2f) * 310, 30 - (index / Columns - (rows - 1) / 2f) * 380);
    }
}
