using Silk.NET.OpenGL;

namespace Game.Engine;

/// <summary>The buffers of a <see cref="MeshShape"/>.</summary>
internal sealed unsafe class GpuShape
{
    public GpuShape(GL gl, MeshShape shape)
    {
        Gl = gl;
        Positions = Buffer(gl, BufferTargetARB.ArrayBuffer, shape.Positions);
        Normals = Buffer(gl, BufferTargetARB.ArrayBuffer, shape.Normals);
        Uvs = shape.Uvs == null ? null : Buffer(gl, BufferTargetARB.ArrayBuffer, shape.Uvs);
        Joints = shape.Joints == null ? null : Buffer(gl, BufferTargetARB.ArrayBuffer, shape.Joints);
        Weights = shape.Weights == null ? null : Buffer(gl, BufferTargetARB.ArrayBuffer, shape.Weights);
        Vertices = shape.Positions.Length;
        Short = Vertices <= ushort.MaxValue;
        // An index buffer belongs to the vertex array that is bound, so none may be.
        gl.BindVertexArray(0);
        Indices = Short
            ? Buffer(gl, BufferTargetARB.ArrayBuffer, Array.ConvertAll(shape.Indices, index => (ushort)index))
            : Buffer(gl, BufferTargetARB.ArrayBuffer, shape.Indices);
    }

    public GL Gl { get; }
    public int Vertices { get; }
    public GlObject Positions { get; }
    public GlObject Normals { get; }
    public GlObject? Uvs { get; }
    public GlObject? Joints { get; }
    public GlObject? Weights { get; }
    public GlObject Indices { get; }
    public bool Short { get; }

    public static GlObject Buffer<T>(GL gl, BufferTargetARB target, T[] data) where T : unmanaged
    {
        var buffer = new GlObject(gl, GlKind.Buffer);
        gl.BindBuffer(target, buffer.Id);
        gl.BufferData<T>(target, data, BufferUsageARB.StaticDraw);
        return buffer;
    }
}

/// <summary>A mesh ready to draw: once with instances that change every frame, once with an <see cref="InstanceBuffer"/>.</summary>
internal sealed unsafe class GpuMesh
{
    private readonly GpuShape shape;
    private readonly GlObject? colours, details;
    private readonly GlObject moving;
    private GlObject? still;

    private GpuMesh(GL gl, Mesh mesh)
    {
        Gl = gl;
        if (mesh.shape.Gpu?.Gl != gl)
            mesh.shape.Gpu = new GpuShape(gl, mesh.shape);
        shape = mesh.shape.Gpu;
        colours = mesh.Colours == null ? null : GpuShape.Buffer(gl, BufferTargetARB.ArrayBuffer, mesh.Colours);
        details = mesh.Details == null ? null : GpuShape.Buffer(gl, BufferTargetARB.ArrayBuffer, mesh.Details);
        moving = MakeArray(8);
    }

    public GL Gl { get; }
    public int Vertices => shape.Vertices;

    public static GpuMesh Of(GL gl, Mesh mesh)
    {
        if (mesh.gpu?.Gl != gl)
        {
            mesh.gpu = new GpuMesh(gl, mesh);
            mesh.coloursChanged = false;
        }
        else if (mesh.coloursChanged)
        {
            mesh.coloursChanged = false;
            Write(mesh.gpu.colours, mesh.Colours);
            Write(mesh.gpu.details, mesh.Details);
        }
        return mesh.gpu;

        void Write(GlObject? buffer, uint[]? values)
        {
            if (buffer == null)
                return;
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer.Id);
            gl.BufferData<uint>(BufferTargetARB.ArrayBuffer, values, BufferUsageARB.DynamicDraw);
        }
    }

    /// <summary>Instances as <see cref="InstanceData"/>, from the buffer that is bound.</summary>
    public void BindMoving(int first)
    {
        Gl.BindVertexArray(moving.Id);
        for (uint i = 0; i < 5; i++)
            Gl.VertexAttribPointer(4 + i, 4, VertexAttribPointerType.Float, false, InstanceData.Size, (void*)(first * InstanceData.Size + 16 * (int)i));
    }

    /// <summary>Placements only, from the instance buffer that is bound; colour and the rest are the same for all.</summary>
    public void BindStill(int first)
    {
        still ??= MakeArray(6);
        Gl.BindVertexArray(still.Id);
        for (uint i = 0; i < 3; i++)
            Gl.VertexAttribPointer(4 + i, 4, VertexAttribPointerType.Float, false, InstanceBuffer.Stride, (void*)(first * InstanceBuffer.Stride + 16 * (int)i));
    }

    public void Draw(MeshPart part, int instances) => Gl.DrawElementsInstanced(
        PrimitiveType.Triangles, (uint)part.IndexCount, shape.Short ? DrawElementsType.UnsignedShort : DrawElementsType.UnsignedInt,
        (void*)(part.FirstIndex * (shape.Short ? 2 : 4)), (uint)instances);

    public void Release()
    {
        colours?.Release();
        details?.Release();
        moving.Release();
        still?.Release();
    }

    private GlObject MakeArray(uint lastInstanceAttribute)
    {
        int bound;
        Gl.GetInteger(GetPName.ArrayBufferBinding, &bound);   // the caller's instances stay bound
        var array = new GlObject(Gl, GlKind.VertexArray);
        Gl.BindVertexArray(array.Id);
        Attribute(0, shape.Positions, 3, VertexAttribPointerType.Float, false);
        Attribute(1, shape.Normals, 3, VertexAttribPointerType.Float, false);
        Attribute(2, colours, 4, VertexAttribPointerType.UnsignedByte, true);
        Attribute(3, shape.Uvs, 2, VertexAttribPointerType.Float, false);
        Attribute(10, shape.Weights, 4, VertexAttribPointerType.UnsignedByte, true);
        Attribute(11, details, 4, VertexAttribPointerType.UnsignedByte, true);
        if (shape.Joints != null)
        {
            Gl.BindBuffer(BufferTargetARB.ArrayBuffer, shape.Joints.Id);
            Gl.EnableVertexAttribArray(9);
            Gl.VertexAttribIPointer(9, 4, VertexAttribIType.UnsignedByte, 0, null);
        }
        for (uint i = 4; i <= lastInstanceAttribute; i++)
        {
            Gl.EnableVertexAttribArray(i);
            Gl.VertexAttribDivisor(i, 1);
        }
        Gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, shape.Indices.Id);
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, (uint)bound);
        return array;
    }

    private void Attribute(uint index, GlObject? buffer, int size, VertexAttribPointerType type, bool normalised)
    {
        if (buffer == null)
            return;
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer.Id);
        Gl.EnableVertexAttribArray(index);
        Gl.VertexAttribPointer(index, size, type, normalised, 0, null);
    }
}
