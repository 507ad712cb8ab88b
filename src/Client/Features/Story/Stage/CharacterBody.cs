using System.Numerics;
using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View.Scenario;

/// <summary>A place on the stage, and the figure on it.</summary>
public sealed class CharacterBody
{
    const float FigureScale = 3.3f;

    /// <summary>The slot is at the figure's middle, not at its feet, so that the head of an enlarged figure stays on the screen.</summary>
    const float Feet = -290;
    const string Wait = "wait";

    /// <summary>The figures' motions for the actions and emotions that a line asks for.</summary>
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

    /// <summary>As the story names it; empty if the place is free.</summary>
    public string AssetName { get; set; } = "";
    public bool IsSpeaker { get; set; }

    /// <summary>Whether the figure came with the current line. It stays hidden until the line's commands have begun.</summary>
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

    /// <summary>The colour that the figure fades from or into. The higher its alpha, the less is visible of the figure.</summary>
    public SKColorF Cover
    {
        get => _cover;
        set
        {
            _cover = value;
            Paint();
        }
    }

    /// <summary>Stops the slide. The figure stays where it is.</summary>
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

    /// <summary>Prepares a figure's art at the size of this place, so that the story doesn't stutter when it appears.</summary>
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

    /// <summary>Shows a new figure that doesn't fade in.</summary>
    public void Appear()
    {
        if (IsNew)
            Cover = default;
        IsNew = false;
    }

    public void StartFade() => IsNew = false;

    /// <summary>Sets the figure's face. It is a looping motion, to which the figure returns after other motions.</summary>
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
