/*
 * Shows an opponent's name and element on a card, with a tag for the version at its top. SetEnemy
 * sets or hides each part anew, so it can be called again for another opponent.
 */
namespace Tarvo.View;

/// <summary>The name and element of a contest's opponent, with its version or team above.</summary>
public sealed class EnemyPlateView : BaseView
{
    readonly ElementTypeIconView _elementIcon = new();
    readonly Label _nameText = Ui.Text(Type.Heading with { Size = 40 });
    readonly Label _versionText = Ui.Text(Type.Tag with { Size = 26 });

    public EnemyPlateView() =>
        this.Put(
            Ui.Card(Ui.Row(_elementIcon.Sized(56, 56), _nameText.High(56)).Padded(28, 0).Placed(static p => p.Stretch()))
                .Placed(static p => p.Stretch()),
            _versionText.Placed(static p => p.Pin(.5f, 1).At(0, 26).Sized(480, 38)).Hidden()
        );

    /// <param name="element">Null hides the icon.</param>
    public void SetEnemy(string name, UnitEnum.ELEMENT? element, string version = "")
    {
        _nameText.Text = name;
        // An empty version, the default, hides the tag.
        _versionText.Hidden(version.Length == 0).Text = version;
        // A hidden icon keeps its last image, which is replaced before it matters again.
        _elementIcon.SetActive(element is not null);
        if (element is { } sign)
            _elementIcon.SetImage(sign);
    }
}
