/*
 * Shows an item's icon over its quantity; Initialize sets both, and UpdateData refreshes the
 * quantity alone without loading the image again.
 */
using Tarvo.Art;

namespace Tarvo.View.MainQuest;

/// <summary>An item that is needed to unlock an area, and how much of it the player has.</summary>
public sealed class SpeechBubbleIconView : BaseView
{
    readonly Image _iconImage = new() { TakesHits = false };
    readonly Label _quantityText = Ui.Text(Type.Small with { Size = 24 });

    public SpeechBubbleIconView()
    {
        _iconImage.Place.At(-4, 16).Sized(60, 60);
        _quantityText.Place.At(0, -22).Sized(96, 28);
        this.Put(_iconImage, _quantityText).Sized(92, 64);
    }

    public void Initialize(string assetPath, int quantity, int requireAmount)
    {
        SetImage(_iconImage, assetPath).Forget();
        UpdateData(quantity, requireAmount);
    }

    public void UpdateData(int quantity, int requireAmount)
    {
        _quantityText.Color = quantity < 1 ? Palette.CoralDeep : Palette.Plum;
        // With nothing required, 3 owned reads "× 3"; with 5 required it reads "3/5". The colour
        // depends on the quantity alone, and changes below 1.
        _quantityText.Text = requireAmount < 1 ? $"× {quantity}" : $"{quantity}/{requireAmount}";
    }
}
