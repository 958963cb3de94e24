namespace Game.Client;

/// <summary>One tab of the staff panel. It keeps what was chosen in it, and fills the panel's list from that.</summary>
internal abstract class StaffTab
{
    /// <summary>Moves when the server has sent anew what the tab shows.</summary>
    public virtual int Revision => 0;

    public abstract void Fill(StaffPage page);

    /// <summary>Its button was pressed, also when the tab was already shown: it begins at its first view.</summary>
    public virtual void Enter() { }
}
