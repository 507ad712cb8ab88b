namespace Tarvo.Shared;

/// <summary>The large preview of the seal that is selected in the album.</summary>
public interface ISealPreview
{
    void SetShowPreview(bool isShow);
}
