/*
 * Shows a count as "current / max" with a gauge beside it. The texts and the gauge sit under one
 * content object, so SetActive hides them together while the view itself stays active.
 */
using Tarvo.Art;

namespace Tarvo.View.SealPictorialBook;

public sealed class ObtainingCountView : BaseView
{
    readonly Label _currentText = Ui.Text(Type.OnPicture with { Size = 34 }, align: TextAlign.MiddleRight);
    readonly Label _maxText = Ui.Text(Type.OnPicture with { Size = 30 }, align: TextAlign.MiddleLeft);
    readonly Gauge _gauge = Ui.Gauge(0, Palette.Gold);
    readonly SceneObject _contentRootObj = new("Content");

    public ObtainingCountView()
    {
        _contentRootObj.Place.Stretch();
        this.Put(_contentRootObj.Put(_currentText.Spot(0, 0, 90, 64), _maxText.Spot(98, 2, 100, 64), _gauge.Spot(206, 22, 220, 20)));
    }

    public void SetSealCount(int current, int max)
    {
        (_currentText.Text, _maxText.Text) = ($"{current}", $"/ {max}");
        // An empty selection would divide zero by zero and give NaN. The cast keeps the fraction:
        // 3 of 12 gives 0.25, not 0.
        _gauge.Value = max == 0 ? 0 : (float)current / max;
    }

    public void SetActive(bool isActive) => _contentRootObj.Active = isActive;
}
