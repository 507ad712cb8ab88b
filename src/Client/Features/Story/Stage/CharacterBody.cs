using System.Numerics;
using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View.Scenario;

/// <summary>A place for a figure, and whoever stands there.</summary>
public sealed class CharacterBody
{
    const float FigureScale = 3.3f;

    /// <summary>The slot is the figure's middle: one that comes near grows downward as well, and keeps its head on the screen.</summary>
    const float Feet = -290;
    const string Wait = "wait";

    /// <summary>What figures do when a line wants an emotion or an action of them.</summary>
    static readonly Dictionary<string, string> _motions = new()
    {
        ["Action/Jump"] = "area_liberation",
        ["Emot/Anger"] = "face_anger",
        ["Emot/Joy"] = "win",
        ["Emot/Sad"] = "face_sorrow",
        ["Emot/Other"] = "select",
    };

    Character? _figure;
    string _face = Wait;
    SKColorF _light = new(1, 1, 1);
    SKColorF _cover;

    public SceneObject Slot { get; } = new("Body");

    /// <summary>As the story names it; empty where nobody stands.</summary>
    public string AssetName { get; set; } = "";
    public bool IsSpeaker { get; set; }

    /// <summary>Came with the current line; not to be seen until the line's commands have begun.</summary>
    public bool IsNew { get; private set; }
    public Vector2 DefaultPosition { get; set; }
    public Tween? SlideTween { get; set; }
    public Tween? FadeTween { get; set; }

    /// <summary>The light that falls on the figure.</summary>
    public SKColorF Light
    {
        get => _light;
        set
        {
            _light = value;
            Paint();
        }
    }

    /// <summary>A colour that the figure comes out of or goes into; its alpha tells how much of the figure is gone.</summary>
    public SKColorF Cover
    {
        get => _cover;
        set
        {
            _cover = value;
            Paint();
        }
    }

    /// <summary>The figure stays as far as it has come.</summary>
    public void ClearSlideTween()
    {
        SlideTween?.Kill();
        SlideTween = null;
    }

    public void ClearFadeTween()
    {
        FadeTween?.Kill();
        FadeTween = null;
    }

    /// <summary>Makes a figure ready for this place, so that the story doesn't halt when it comes.</summary>
    public async Task Prepare(SceneObject figure)
    {
        if (figure.GetInChildren<Character>(inactive: true)?.Art is FigureArt art)
            await art.Prepare(FigureScale * Slot.Place.LocalScale.Y * Sharpness.Current);
    }

    public void Take(SceneObject figure, bool isMirrored)
    {
        (figure.Place.LocalScale, figure.Place.AnchoredPosition) = (new Vector3(FigureScale), new Vector2(0, Feet));
        _figure = figure.GetInChildren<Character>(inactive: true);
        _figure?.Flipped = isMirrored;
        _figure?.Play(_face = Wait, loops: true);
        (IsNew, Cover) = (true, new SKColorF(1, 1, 1, 1));
    }

    public void Leave()
    {
        ClearFadeTween();
        Slot.DestroyAllChildren();
        _figure = null;
    }

    /// <summary>A character that comes without a fade is simply there.</summary>
    public void Appear()
    {
        if (IsNew)
            Cover = default;
        IsNew = false;
    }

    public void StartFade() => IsNew = false;

    /// <summary>The face that the figure wears from now on, as the name of a looping motion.</summary>
    public void SetFace(string motion)
    {
        if (_face != motion)
            _figure?.Play(_face = motion, loops: true);
    }

    public void Play(string trigger)
    {
        var figure = _figure;
        if (_motions.TryGetValue(trigger, out var motion))
            figure?.Play(motion, finished: () => figure.Play(_face, loops: true));
        else
            figure?.Play(_face, loops: true);
    }

    void Paint()
    {
        if (_figure is null)
            return;
        var (seen, c) = (1 - _cover.Alpha, _cover);
        _figure.MultipliedColor = new SKColorF(_light.Red * seen, _light.Green * seen, _light.Blue * seen);
        _figure.AddedColor = new SKColorF(c.Red * c.Alpha, c.Green * c.Alpha, c.Blue * c.Alpha, 0);
        _figure.Opacity = seen;
    }
}
