namespace Tarvo.Art;

/// <summary>The colours of one person. The cloth is the element's.</summary>
sealed record Tones(SKColor Cloth, SKColor Trim, SKColor Hair, SKColor Skin)
{
    public SKColor Deep => Cloth.Deep(.4f);
    public SKColor Pale => Cloth.Light(.55f);

    /// <summary>The colour of hair behind the head.</summary>
    public SKColor Tress => Hair.To(Wine, .1f).Deep(.06f);
}
