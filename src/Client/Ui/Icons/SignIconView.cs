namespace Tarvo.View;

/// <summary>The base of the small icons that each show one property of a unit.</summary>
public abstract class SignIconView : BaseView
{
    public const float Size = 48;

    protected readonly Image _iconImage = new() { TakesHits = false };

    protected SignIconView(float width = Size, float height = Size)
    {
        _iconImage.Place.Stretch();
        this.Put(_iconImage).Sized(width, height);
    }

    public void SetActive(bool isActive) => Object.Active = isActive;
}
