/*
 * Lines up the packets in rows and ends in a white flash. The constructor builds ten slots and a
 * timeline that calls Show with the running time; ApplyPickItems activates as many slots as there
 * are draws, and Play reveals the stage. Show works out positions and sizes from the time alone,
 * so Skip can jump to a moment by setting it. Looks and promotions are left to the animator in
 * each slot, which Fire triggers.
 */
using System.Globalization;
using System.Numerics;
using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core;
using Tarvo.Data.DTO;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class GachaResult_02DravelsView : BaseView
{
    /// <summary>Seconds until all packets stand in line.</summary>
    public const float Lined = 1.6f;
    const float End = 2.5f;
    const int Columns = 5;

    readonly TimelinePlayer _playableDirector = new();
    readonly SceneObject _stage = Ui.Layer("Stage");
    readonly SceneObject _flash;
    readonly SceneObject[] _dravels = [.. Enumerable.Range(0, GachaPackages.Slots).Select(GachaPackages.Slot)];

    public GachaResult_02DravelsView()
    {
        Place.Stretch();
        _flash = new Image { Color = SKColors.White, TakesHits = false }
            .With(new CanvasGroup { Alpha = 0 })
            .Object;
        _flash.Place.Stretch();
        foreach (var dravel in _dravels)
        {
            // The wrapper keeps two movements apart: Show moves and scales the place, while the
            // animator scales and turns the slot inside it. On one object they would overwrite
            // each other.
            var place = new SceneObject("Place").Put(dravel);
            place.Active = false;
            _stage.Put(place);
        }
        _stage.Active = false;
        this.With(_playableDirector).Put(_stage.Put(_flash));
        // Show covers the whole 2.5 seconds. The timeline waits for a tap at 1.6, and the sound
        // follows at 1.7, once it runs again.
        _playableDirector.Timeline = new Timeline()
            .Add(new(0, End) { Running = Show })
            .WaitClick(_playableDirector, Lined)
            .Call(Lined + .1f, () => this.PlaySound("open").Forget())
            .Until(End);
    }

    public Observable<Unit> OnStoppedDirector => _playableDirector.Stopped;
    public float DirectorTime => _playableDirector.Elapsed;

    public void Skip(float time) => _playableDirector.Elapsed = time;

    public void Play()
    {
        _stage.Active = true;
        _playableDirector.Play();
    }

    public void PauseDirector(bool isPause)
    {
        if (isPause)
            _playableDirector.Pause();
        else
            _playableDirector.Resume();
    }

    public void ApplyPickItems(IReadOnlyList<RewardItemForEffectWrap> picks)
    {
        // Draws beyond the ten slots are left out, and places beyond the draws stay inactive, so
        // Show doesn't count them. The argument false asks for the look before a promotion, true
        // for the one after it.
        foreach (var (dravel, pick) in _dravels.Zip(picks))
        {
            dravel.Parent!.Active = true;
            GachaPackages.Show(dravel, pick.visualRareType(false));
            Fire(dravel, GachaPackages.On, pick.visualRareType(false));
        }
    }

    /// <summary>Whoever is more than it seemed shows it now, and the others step back.</summary>
    /// <returns>Whether there is anything to see.</returns>
    public bool Promotion(IReadOnlyList<RewardItemForEffectWrap> picks)
    {
        // Except compares whole tuples. As each holds a different slot, two draws with the same
        // look are still told apart.
        var slots = _dravels.Zip(picks, static (dravel, pick) => (Dravel: dravel, Look: pick.visualRareType(false), Pick: pick)).ToList();
        var promoted = slots.FindAll(static slot => slot.Look != slot.Pick.visualRareType(true));
        foreach (var (dravel, look, _) in promoted)
            Fire(dravel, GachaPackages.ToGod, look);
        // Without a promotion nothing is triggered, so the packets aren't dimmed for no reason.
        if (promoted.Count > 0)
            foreach (var (dravel, look, _) in slots.Except(promoted))
                Fire(dravel, GachaPackages.AlphaOn, look);
        return promoted.Count > 0;
    }

    static void Fire(SceneObject dravel, string format, RewardItemForEffectWrap.VisualRareType look) =>
        dravel.Get<Animator>()!.SetTrigger(string.Format(CultureInfo.InvariantCulture, format, look));

    /// <summary>They drop in one after the other; at the end light bursts from all of them.</summary>
    void Show(float time)
    {
        // The flash is a child of the stage as well and has to be left out, or it would be given a
        // place in the line.
        var places = _stage.Children.Where(static place => place.ActiveSelf && place != null).Where(place => place != _flash).ToList();
        for (var i = 0; i < places.Count; i++)
        {
            var rest = PlaceOf(i, places.Count);
            // Each packet starts .08 seconds after the one before and falls for .45, so the tenth
            // sets off at .72 and stands at 1.17, well before the pause. From 1.6 on the burst
            // lets them grow from 1.2 to 1.7.
            var fall = Math.Clamp((time - i * .08f) / .45f, 0, 1);
            var burst = Ease.InQuad.At(Math.Clamp((time - Lined) / (End - Lined), 0, 1));
            places[i].Place.At(rest.X, rest.Y + 900 * (1 - Ease.OutCubic.At(fall)));
            places[i].Place.LocalScale = new(1.2f + burst * .5f, 1.2f + burst * .5f, 1);
        }
        // Stays clear until 1.9 and is fully white at 2.5; at 2.2 the alpha is .5.
        _flash.Get<CanvasGroup>()!.Alpha = Math.Clamp((time - Lined - .3f) / (End - Lined - .3f), 0, 1);
    }

    static Vector2 PlaceOf(int index, int count)
    {
        // Up to five in a row, with the rows rounded up and the whole block centred around a
        // height of 20. Of ten, index 0 lies at -640, 200 and index 9 at 640, -160; a single
        // packet lies at 0, 20. A shorter last row starts at the left: of seven, the last two
        // stand under the first two.
        var columns = Math.Min(count, Columns);
        var rows = (count + Columns - 1) / Columns;
        return new((index % Columns - (columns - 1) / 2f) * 320, 20 - (index / Columns - (rows - 1) / 2f) * 360);
    }
}
