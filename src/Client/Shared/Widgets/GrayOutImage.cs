namespace Tarvo.Shared;

/// <summary>Greys out the image on its object.</summary>
public sealed class GrayOutImage : Component
{
    Image? _targetImage;
    bool _isGrayOut;

    /// <summary>How much darker, 0 to 1.</summary>
    public float Intensity { get; init; } = 0.65f;

    /// <summary>How much greyer, 0 to 1.</summary>
    public float GrayScale { get; init; } = 1;

    /// <summary>For what the player doesn't own: an embossed outline instead of a grey picture.</summary>
    public bool Embosses { get; init; }

    public void EnableGrayOut(bool isGrayOut)
    {
        _isGrayOut = isGrayOut;
        Show();
    }

    /// <summary>Sets whether the image can be greyed out at all. False restores its colours.</summary>
    public void EnableGrayOutImage(bool isEnabled)
    {
        if (!isEnabled)
            EnableGrayOut(false);
        Enabled = isEnabled;
    }

    protected override void OnEnabled() => Show();

    protected override void OnDisabled() => Show();

    void Show()
    {
        _targetImage ??= Get<Image>();
        _targetImage?.GrayOut =
            !_isGrayOut || !Enabled ? GrayOut.Off
            : Embosses ? GrayOut.Embossed
            : new GrayOut(Intensity, GrayScale);
    }
}
