/** Stands in the app's place where no phone has introduced itself. */
export function NoHost() {
  return (
    <main
      style={{
        display: 'grid',
        placeContent: 'center',
        minHeight: '100vh',
        padding: 32,
        textAlign: 'center',
      }}
    >
      <h1 style={{ margin: '0 0 8px', fontSize: 18, lineHeight: '26px' }}>没有连接到手机</h1>
      <p style={{ margin: 0 }}>
        澄悦星港需要在手机应用中打开。开发时请运行 <code style={{ whiteSpace: 'nowrap' }}>npm run dev</code>
        ，再打开它给出的地址。
      </p>
    </main>
  )
}
