/*
 * Arranges the seals of one line in a row and creates each as a copy of one shared template,
 * inside its own object.
 */
using Tarvo.Presenter.SealPictorialBook;

namespace Tarvo.View.SealPictorialBook;

/// <summary>A line of the album.</summary>
public sealed class SealLineContentView : BaseView
{
    public const float Gap = 18;

    static readonly ObjectTemplate _sealObject = ObjectTemplate.Of<SealPresenter>();

    public SealLineContentView() => Ui.Row().Gap(Gap).Aligned(LayoutAlign.MiddleLeft).With(this);

    public SealPresenter CreateSeal() => _sealObject.Copy<SealPresenter>(Object);
}
