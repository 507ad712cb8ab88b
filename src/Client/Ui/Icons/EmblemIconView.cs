/*
 * Shows an emblem, loaded by its asset name, in a sign icon of 80 by 80.
 */
namespace Tarvo.View;

public sealed class EmblemIconView : SignIconView
{
    public EmblemIconView()
        : base(80, 80) { }

    public void SetIcon(string assetName) => SetImage(_iconImage, assetName).Forget();

    public void SetIconActive(bool isActive) => _iconImage.Object.Active = isActive;
}
