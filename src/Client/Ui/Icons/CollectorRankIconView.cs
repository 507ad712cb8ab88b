/*
 * Shows the rank number at once and puts the matching book behind it when the atlas has loaded.
 */
namespace Tarvo.View;

/// <summary>The collector's rank, on the book for that rank.</summary>
public sealed class CollectorRankIconView : BaseView
{
    const string AtlasName = "collection_book_icon_atlas";

    readonly Image _bookIconImage = new() { TakesHits = false, Enabled = false };
    readonly Label _rankText = Ui.Text(Type.Great);

    public CollectorRankIconView()
    {
        _bookIconImage.Place.Stretch();
        _rankText.Place.Stretch(24, 20, 20, 28);
        this.Put(_bookIconImage, _rankText).Sized(120, 120);
    }

    public async Task SetRank(int rank, string assetName)
    {
        _rankText.Text = $"{rank}";
        // The view may have been removed during the wait, so that is checked before its image is
        // touched.
        if (await LoadAtlasAsset(AtlasName) is { } atlas && !IsGone)
        {
            _bookIconImage.Sprite = atlas.GetSprite(assetName);
            // Stays hidden if the atlas has no sprite of that name.
            _bookIconImage.Enabled = _bookIconImage.Sprite is not null;
        }
    }
}
