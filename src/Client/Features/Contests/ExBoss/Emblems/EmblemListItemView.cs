/*
 * Lays out a fixed 168 by 240 card once, which Initialize then fills with the rank, the points and
 * the emblem.
 */
namespace Tarvo.View;

/// <summary>A rank with its emblem and the points that it requires.</summary>
public sealed class EmblemListItemView : BaseView
{
    readonly Image _icon = new();
    readonly Label _rankLabel = Ui.Text(Type.Caption);
    readonly Label _pointCountLabel = Ui.Text(Type.Number);

    public EmblemListItemView()
    {
        var column = Ui.Column(_rankLabel, _icon.Wide(120).High(120), Ui.Row(_pointCountLabel, Ui.Text(Type.Note, "pt")).Gap(4)).Gap(6);
        this.Put(Ui.Card(column.Placed(static p => p.Stretch())).Placed(static p => p.Stretch())).Sized(168, 240);
    }

    public void Initialize(int rank, int pointCount, string? assetName)
    {
        (_rankLabel.Text, _pointCountLabel.Text) = ($"ランク {rank}", $"{pointCount}");
        // Without an asset name the texts are still set and the icon stays as it was. The picture
        // loads in the background, so the texts can appear first.
        if (assetName is not null)
            SetImage(_icon, assetName).Forget();
    }
}
