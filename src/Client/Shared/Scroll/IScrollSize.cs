namespace Tarvo.Interface;

/// <summary>A data item with an extent of its own. When the first item of a list has one, all have.</summary>
public interface IScrollSize
{
    float ScrollSize { get; }
}
