namespace Encore.Engine;

// Components implement what they want to hear of. An event goes to the object under the pointer or, if that one does not
// handle its kind, to the nearest ancestor that does; there, to all components that handle it.

public interface IPointerDown { void OnPointerDown(PointerEvent e); }

/// <summary>The press that began here ended, or became a drag of another object.</summary>
public interface IPointerUp { void OnPointerUp(PointerEvent e); }

/// <summary>Pressed and released here, without a drag between.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent e); }

/// <summary>
/// Marks what players tap as fast as they can: each click counts, also one that met something else a moment before.
/// </summary>
public interface ITappedFast;

/// <summary>
/// Marks an object that nobody should set off by the way. Amid quick taps a press on it or on one below it does not count,
/// until the taps have kept to it for a while.
/// </summary>
public interface ITappedAlone;

/// <summary>The pointer came over this object or one below it.</summary>
public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }

public interface IPointerExit { void OnPointerExit(PointerEvent e); }

/// <summary>The press moved far enough to be a drag.</summary>
public interface IDragBegin { void OnDragBegin(PointerEvent e); }

/// <summary>Makes an object draggable. Comes in each frame in which the pointer moved.</summary>
public interface IDrag { void OnDrag(PointerEvent e); }

/// <summary>Comes after the drop, if there was one.</summary>
public interface IDragEnd { void OnDragEnd(PointerEvent e); }

/// <summary>Something was let go over this object; see <see cref="PointerEvent.Dragged"/>.</summary>
public interface IDropTarget { void OnDrop(PointerEvent e); }

/// <summary>The wheel turned, or a trackpad scrolled; see <see cref="PointerEvent.Scroll"/>.</summary>
public interface IScroll { void OnScroll(PointerEvent e); }

public enum CursorShape
{
    Arrow,
    Hand,
    Text,
}

/// <summary>Says which shape the mouse has over the object; without it, a hand over what can be clicked.</summary>
public interface IHasCursor { CursorShape Cursor { get; } }
