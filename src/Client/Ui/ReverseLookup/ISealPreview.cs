namespace Tarvo.Shared;

/// <summary>The seal album's large view of the seal that is selected there.</summary>
public interface ISealPreview
{
    void SetShowPreview(bool isShow);
}
