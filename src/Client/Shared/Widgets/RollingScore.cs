namespace Tarvo.Shared;

/// <summary>A score that counts up, starting at 0.</summary>
public sealed class RollingScore(TextStyle style, TextAlign? align = null)
{
    Tween? _roll;
    long _shown;

    public Label Label { get; } = Ui.Text(style, "0", align);

    /// <summary>Whether it has finished counting. False before the first roll.</summary>
    public bool HasEnded => _roll is { IsOver: true };

    /// <summary>Shows a score at once.</summary>
    public void Show(long score)
    {
        _shown = score;
        Label.Text = $"{score:N0}";
    }

    /// <summary>Counts from the displayed score to another one.</summary>
    public Tween Roll(long score, float seconds)
    {
        _roll?.Kill();
        var start = _shown;
        return _roll = Tweens.To(static () => 0f, share => Show(start + (long)((score - start) * (double)share)), 1, seconds).With(Label);
    }

    /// <summary>Skips to the final score. The rest of a double click is ignored, so that the player can read it.</summary>
    public void Skip()
    {
        _roll?.Complete();
        Stage.Current.Input.RenewFront();
    }
}
